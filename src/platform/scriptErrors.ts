type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

export type ErrorUtils = {
  getGlobalHandler(): ErrorHandler | undefined;
  setGlobalHandler(handler: ErrorHandler): void;
};

/** React Native's access to the global handler of uncaught JavaScript errors. */
export const errorUtils = (globalThis as { ErrorUtils?: ErrorUtils }).ErrorUtils;

type ErrorHandler = (error: unknown, isFatal?: boolean) => void;

export type ErrorUtils = {
  getGlobalHandler(): ErrorHandler | undefined;
  setGlobalHandler(handler: ErrorHandler): void;
};

/** Where the platform hands over uncaught script errors. */
export const errorUtils = (globalThis as { ErrorUtils?: ErrorUtils }).ErrorUtils;

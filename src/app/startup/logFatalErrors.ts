import type { ErrorUtils } from '@/platform/scriptErrors';

/** Writes each uncaught script error to the console, before the previous handler gets it. */
export function logFatalErrors(errorUtils: ErrorUtils | undefined) {
  if (!errorUtils) return;
  const previous = errorUtils.getGlobalHandler();
  errorUtils.setGlobalHandler((error, isFatal) => {
    // Anything can be thrown, null as well.
    const { message, stack } = error instanceof Error ? error : { message: String(error), stack: undefined };
    console.error('[fatal script error]', isFatal, message, stack);
    previous?.(error, isFatal);
  });
}

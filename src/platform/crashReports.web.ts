import type { ComponentType } from 'react';

/** The browser build is for development and tests; its errors are read in the browser. */
export const startCrashReports = () => {};
export const withCrashReports = <Props extends Record<string, unknown>>(Root: ComponentType<Props>) => Root;
export const traceNavigation = (_container: unknown) => {};
export const setCrashReportsUser = (_user: { id: string } | null) => {};
/** Reports it as an uncaught error, since those make tests fail. */
export const reportCrash = (error: unknown, _componentStack?: string | null) => reportError(error);

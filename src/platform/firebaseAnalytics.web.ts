/** The browser build sends no analytics. */
export const logFirebaseEvent = async (_name: string, _params: object) => {};
export const setFirebaseUser = async (_id: string | null) => {};

/** A page in a browser has one icon. */
export const getIcon = async () => 'Default';
export const changeIcon = async (_name: string) => {};

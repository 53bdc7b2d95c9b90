/**
 * Reads the whole file into a blob to measure it, and rejects when the fetch fails.
 */
export const fileSize = async (address: string) => (await (await fetch(address)).blob()).size;

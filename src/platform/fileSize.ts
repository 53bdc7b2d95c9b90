import { File } from 'expo-file-system';

/** In bytes; 0 when the file can't be read. */
export const fileSize = async (address: string) => new File(address).size ?? 0;

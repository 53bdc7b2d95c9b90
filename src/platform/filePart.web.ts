import { fetchPicture } from './fetchPicture';

export const filePart = async (address: string, type: string) => new Blob([await fetchPicture(address)], { type });

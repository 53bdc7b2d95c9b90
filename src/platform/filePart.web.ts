/** A picture as a part of a multipart body; its address is one of this page or of the server. */
export async function filePart(address: string, type: string): Promise<Blob> {
  const picture = await (await fetch(address)).blob();
  return picture.slice(0, picture.size, type);
}

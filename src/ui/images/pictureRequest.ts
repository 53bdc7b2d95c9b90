import { settings } from '@/settings';

type PictureRequest = { uri: string; headers?: { Authorization: string } };

/**
 * How to ask for a picture. Those on the staging host need the API's credential, or the one that their address
 * carries; it travels as a header, never inside the address.
 */
export function pictureRequest(address: string): PictureRequest {
  const url = stagingUrl(address);
  if (!url) return { uri: address };

  const own = url.username && url.password && `${decode(url.username)}:${decode(url.password)}`;
  url.username = '';
  url.password = '';
  return { uri: url.href, headers: { Authorization: `Basic ${base64(own || settings.apiCredential)}` } };
}

function stagingUrl(address: string) {
  if (!settings.stagingHost || !/^https?:\/\//i.test(address)) return undefined;
  try {
    const url = new URL(address);
    return url.hostname.includes(settings.stagingHost.toLowerCase()) ? url : undefined;
  } catch {
    return undefined;
  }
}

function decode(part: string) {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}

const base64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

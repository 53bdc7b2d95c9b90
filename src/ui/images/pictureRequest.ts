import { settings } from '@/settings';

type PictureRequest = { uri: string; headers?: { Authorization: string } };

/**
 * The request for a picture. Pictures on the staging host need a credential: the one in their address, or else the
 * API's. It is sent as a header, never in the address.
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

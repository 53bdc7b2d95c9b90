import { bustCache } from '@/common/bustCache';

const LIMIT = 10_000;

/** Loads a picture past the cache. Rejects also for a text reply: many servers send a page if a picture is missing. */
export async function fetchPicture(address: string) {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), LIMIT);
  try {
    const response = await fetch(bustCache(address, Date.now()), { signal: controller.signal });
    const type = response.headers.get('Content-Type') ?? '';
    if (!response.ok || /^text\/|json/.test(type)) throw new Error(`No picture, but ${response.status} ${type}`);
    return await response.arrayBuffer();
  } finally {
    clearTimeout(timer);
  }
}

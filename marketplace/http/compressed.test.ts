/*
 * Starts a marketplace and checks over HTTP that pictures are gzipped only when long enough and
 * accepted by the client.
 */
import { type Marketplace, startMarketplace } from '../server';

let market: Marketplace;
beforeAll(async () => {
  market = await startMarketplace();
});
afterAll(() => market.close());

test.each([
  ['gzip, deflate, br', 'flat', 'gzip'],
  ['identity', 'flat', null],
  ['gzip;q=0', 'flat', null],
  // Too short to shrink by much.
  ['gzip', 'phone', null],
])('with Accept-Encoding "%s", a picture of a %s is encoded as %s', async (accepted, kind, encoding) => {
  const address = `${market.url}photos/${kind}/1.svg`;
  const headers = { 'Accept-Encoding': accepted };
  const reply = await fetch(address, { headers });
  expect(reply.headers.get('Content-Encoding')).toBe(encoding);
  expect(await reply.text()).toMatch(/^<svg.*<\/svg>$/s);
  // fetch unpacks the body but leaves Content-Length as sent, so HEAD must announce the compressed
  // size too.
  const head = await fetch(address, { headers, method: 'HEAD' });
  expect(head.headers.get('Content-Length')).toBe(reply.headers.get('Content-Length'));
});

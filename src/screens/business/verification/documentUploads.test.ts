/*
 * Tests the photo uploads with an upload function whose promises the tests end by hand. That lets
 * them check the state between two steps, such as a second photo picked while the first is still
 * on its way.
 */
import { createDocumentUploads } from './documentUploads';

/**
 * The `__asset__paper` flag of 1 marks `paper` as a photo row; without it the address would count
 * as plain text.
 */
const photo = (address: string) => ({ __asset__paper: 1, paper: address });

/** Uploads that end when the test says so. */
function begin() {
  const sent: { address: string; end: (name: string) => void; fail: (failure: unknown) => void }[] = [];
  const uploads = createDocumentUploads((address) => new Promise((end, fail) => sent.push({ address, end, fail })));
  return { uploads, sent, addresses: () => sent.map(({ address }) => address) };
}
/**
 * A timer fires after the waiting promise callbacks have run, so a follow-up upload has started by
 * then.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve));

test("only a row's last photo counts; its upload starts when the first one has ended", async () => {
  const { uploads, sent, addresses } = begin();
  uploads.report(photo('file://1'));
  uploads.report(photo('file://2'));
  const settled = uploads.settle(photo('file://2'));
  expect(addresses()).toEqual(['file://1']);
  sent[0].end('first');
  await soon();
  sent[1].end('second');
  expect(await settled).toEqual(photo('second'));
  uploads.report({ ...photo('file://2'), other: 'x' });
  expect(addresses()).toEqual(['file://1', 'file://2']);
});

test('a photo that was taken away is empty, and texts with a slash are texts', async () => {
  const { uploads, sent } = begin();
  uploads.report({ ...photo(''), paper: { path: 'file://1' }, note: 'a/b' });
  const values = { ...photo(''), note: 'a/b' };
  uploads.report(values);
  sent[0].end('first');
  expect(await uploads.settle(values)).toEqual(values);
  expect(sent).toHaveLength(1);
});

// Three uploads of one photo: `offline` fails unseen, `too dark` fails during the first `settle`
// and rejects it, and the third, from the second `settle`, gets its name.
test('a photo that failed is tried again when the form is sent; if it fails again, so does the form', async () => {
  const { uploads, sent } = begin();
  uploads.report(photo('file://1'));
  sent[0].fail('offline');
  await soon();
  const first = uploads.settle(photo('file://1'));
  await soon();
  sent[1].fail('too dark');
  await expect(first).rejects.toBe('too dark');
  const second = uploads.settle(photo('file://1'));
  await soon();
  sent[2].end('name');
  expect(await second).toEqual(photo('name'));
});

import { settings } from '@/settings';
import { pictureRequest } from './pictureRequest';

jest.mock('@/settings', () => ({ settings: { stagingHost: 'stage.kelvo', apiCredential: 'kelvo:local' } }));

const basic = (credential: string) => ({ Authorization: `Basic ${Buffer.from(credential).toString('base64')}` });

test.each([
  ['staging', 'https://img.stage.kelvo.example/a.jpg?w=1', 'https://img.stage.kelvo.example/a.jpg?w=1', 'kelvo:local'],
  [
    'its own credential',
    'https://me:p%C3%A9%40@img.stage.kelvo.example/a.svg',
    'https://img.stage.kelvo.example/a.svg',
    'me:pé@',
  ],
  [
    'a broken escape',
    'https://me:100%@img.stage.kelvo.example/a.svg',
    'https://img.stage.kelvo.example/a.svg',
    'me:100%',
  ],
])('%s: the credential is sent as a header', (_, address, uri, credential) => {
  expect(pictureRequest(address)).toEqual({ uri, headers: basic(credential) });
});

test.each([
  'https://img.kelvo.example/a.jpg',
  'https://other.example/stage.kelvo/a.jpg?from=stage.kelvo',
  'https://stage.kelvo@other.example/a.jpg',
  'file:///stage.kelvo/a.jpg',
  'stage.kelvo/a.jpg',
])('%s gets no credential', (address) => {
  expect(pictureRequest(address)).toEqual({ uri: address });
});

test('without a staging host no picture gets the credential', () => {
  settings.stagingHost = '';
  expect(pictureRequest('https://img.stage.kelvo.example/a.jpg').headers).toBeUndefined();
});

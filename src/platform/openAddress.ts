import { Linking } from 'react-native';
import { withoutQuery } from '@/common/withoutQuery';

/** Many addresses come from the server or from people's texts. None of them may run code or reach into the device. */
const allowedSchemes = [
  'http:',
  'https:',
  'tel:',
  'mailto:',
  'sms:',
  'skype:',
  'viber:',
  'whatsapp:',
  'idramapp:',
  'market:',
  'itms-apps:',
];

const isAllowed = (address: string) =>
  allowedSchemes.includes(/^[a-z][a-z\d+.-]*:/i.exec(address)?.[0].toLowerCase() ?? '');

/** Opens an address in the app for it: browser, phone, mail, messenger, wallet. Rejects if none can open it. */
export async function openAddress(address: string) {
  if (!isAllowed(address)) throw new Error('This kind of address is not opened');
  await Linking.openURL(address);
}

/** Opens a link in a text. A failure is only logged. */
export const openLink = (address: string) =>
  openAddress(address).catch((error) => console.error('Failed to open URL:', withoutQuery(String(error))));

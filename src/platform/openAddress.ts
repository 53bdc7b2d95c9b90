import { Linking } from 'react-native';
import { withoutQuery } from '@/common/withoutQuery';

/** Many addresses come from the server or from what people wrote; none of them may run code or reach into the device. */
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

/** Hands the address to the app that is for it: browser, phone, mail, messenger, wallet. Rejects when none takes it. */
export async function openAddress(address: string) {
  if (!isAllowed(address)) throw new Error('This kind of address is not opened');
  await Linking.openURL(address);
}

/** Follows a link of a text. Where nothing takes it, only the console is told: the text stays as it was. */
export const openLink = (address: string) =>
  openAddress(address).catch((error) => console.error('Failed to open URL:', withoutQuery(String(error))));

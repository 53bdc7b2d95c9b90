import type { Call } from '../marketplace/common/call';
import { services } from '../marketplace/services';

/** Calls a method of the marketplace directly, without a server; texts are in English. */
export function askService(method: string, asked: Pick<Call, 'state' | 'userId'> & Partial<Call>) {
  const [service, name] = method.split('/');
  const { parts = [], query } = asked;
  return services[service][name]({
    origin: '',
    push: () => {},
    say: (texts) => (typeof texts === 'string' ? texts : texts[0]),
    body: Object.fromEntries(parts.map((part) => [part.name, part.value])),
    ...asked,
    parts,
    query: { lc: '0', ...query },
  });
}

import { page, type Service, text } from '../call';
import { userCard } from '../cards';
import { people } from '../seed/people';

export const Business: Service = {
  getDirectory(call) {
    const wanted = text(call, 'q').toLowerCase();
    const rows = people
      .filter(({ accountType, name }) => accountType === 2 && call.say(name).toLowerCase().includes(wanted))
      .map((person) => ({ ...userCard(call, person), subtitle: call.say(person.about ?? '') }));
    return page(call, rows);
  },
};

/*
 * Two people log in one after the other and write the same text to the same seller: the first gets
 * an error, and the second must still get the server's confirmation.
 */
import { startTestApp } from '../../../../test/startTestApp';
import { setUserData } from '@/store/userSlice';
import { sendFirstMessage } from './sendFirstMessage';

const { market, store } = startTestApp();

test('a message is sent even if the previous person’s message to the same seller got lost', async () => {
  const write = () => {
    const body = new FormData();
    body.append('your_message', 'Hello');
    // With a `uid`, a success isn't remembered in `writtenAbout`, which only holds ads.
    return store.dispatch(sendFirstMessage({ id: 0, uid: 2 }, body, () => true, false));
  };
  market.state().sessions.set('other', 3);
  store.dispatch(setUserData({ userToken: 'other', id: 3 }));
  market.plan({ method: 'Message/send', times: 1, drop: true });
  market.plan({ method: 'User/getInfo', times: 1, drop: true });
  expect(await write()).toHaveProperty('error');
  store.dispatch(setUserData({ userToken: 't', id: 1 }));
  expect(await write()).toHaveProperty('data.message');
});

/*
 * Serves the page of a single ad, its neighbours in the same city, the count of calls and the form
 * for reporting it. Own ads opened from My ads get the owner's page, and everything else goes
 * through the page that buyers see.
 */
import { adPage, reportForm } from '../ads/adPage';
import { adCard } from '../ads/cards';
import { findAd } from '../ads/findAd';
import { findOwnAd } from '../ads/ownAds';
import { countVisit } from '../ads/visits';
import { type Call, number, page, type Service } from '../common/call';
import { ownAdPage } from './OwnAds';

const missing = ['There is no such ad', 'Такого объявления нет', 'Նման հայտարարություն չկա'] as const;
const noReason = ['Choose a reason', 'Выберите причину', 'Ընտրեք պատճառը'] as const;
const thanks = [
  'Thank you.<br>We will look at this ad.',
  'Спасибо.<br>Мы проверим это объявление.',
  'Շնորհակալություն։<br>Մենք կստուգենք այս հայտարարությունը։',
] as const;

function getInfo(call: Call) {
  const id = number(call, 'id');
  const own = findOwnAd(call, id);
  // The ad is opened from My ads.
  if (own && (call.query.includeAllPosts || call.query.mode)) return ownAdPage(call, own);
  // Owners do not add to the views of their own ads.
  if (!own) countVisit(call, 'views', id);
  const ad = own ?? findAd(call, id);
  // An ad with status 9 is answered like one that does not exist. Ads with another status still
  // open.
  return ad && ad.status !== 9 ? adPage(call, ad) : { message: call.say(missing) };
}

export const Item: Service = {
  getInfo,
  getEditedInfo: getInfo,
  call(call) {
    countVisit(call, 'calls', number(call, 'id'));
    return { ok: 1 };
  },

  /** The other ads in the city of an ad. */
  getNeighbors(call) {
    // Leaves out ads with a nonzero status, although their own pages can still open.
    const ads = [...call.state.ads.values()].filter(({ status }) => !status);
    const centre = call.state.ads.get(number(call, 'id'));
    return page(
      call,
      ads.filter((ad) => ad !== centre && ad.cityId === centre?.cityId).map((ad) => adCard(call, ad)),
    );
  },

  getReportItemInfo: (call) => [reportForm(call)],
  reportItem({ body, say }) {
    if (!body.reason)
      return { errors: { reason: { label: say(['Reason', 'Причина', 'Պատճառ']), message: say(noReason) } } };
    return { message: say(thanks) };
  },
};

/*
 * Turns the catalogue's announcements into replies in the request's language, either all those for
 * the requested touchpoint or a single one by its id.
 */
import { type Announcement, announcements } from '../catalogue/announcements';
import { type Call, number } from '../common/call';
import { photo } from '../common/written';

/**
 * The optional texts are left out when absent, and their links with them: `target` is sent only
 * beside a button's text, and the help page only beside a footer. Both themes get the same
 * picture.
 */
const describe = (call: Call, { id, title, description, features }: Announcement) => ({
  id,
  title: call.say(title),
  description: call.say(description),
  features: features.map(({ picture, target, steps, footerInfoText, ...feature }) => ({
    type: feature.type,
    title: call.say(feature.title),
    description: call.say(feature.description),
    steps: steps.map(call.say),
    image: photo(call, picture),
    darkImage: photo(call, picture),
    ...(feature.outroText && { outroText: call.say(feature.outroText) }),
    ...(feature.buttonText && { buttonText: call.say(feature.buttonText), mobile_button_cta: target }),
    ...(footerInfoText && {
      footerInfoText: call.say(footerInfoText),
      mobile_footer_info_text_cta: `${call.origin}/help`,
    }),
  })),
});

export const announcementsAt = (call: Call) =>
  announcements
    .filter(({ touchpoint }) => touchpoint === number(call, 'touchpoint'))
    .map((announcement) => describe(call, announcement));

/**
 * An unknown id gives an empty object, where `announcementsAt` would give an empty list.
 */
export function announcementById(call: Call) {
  const announcement = announcements.find(({ id }) => id === number(call, 'id'));
  return announcement ? describe(call, announcement) : {};
}

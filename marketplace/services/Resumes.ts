/*
 * Lets the signed-in person edit a resume and an employer profile, and shows those of any account
 * by its id. The form methods share one path: without `call.parts` they return the form filled
 * with what is saved, and with parts they read the values, return the faults if there are some,
 * and only then store. Everything lives on the account: `resume` holds the personal part and three
 * numbered lists of entries, `employer` the profile.
 */
import { type Call, number, type Service } from '../common/call';
import type { Resume } from '../common/state';
import { describeForm, findFaults, readForm } from '../people/form';
import { me, signedOut } from '../people/me';
import { employerOf, employerSections, entrySections, personSections, resumeOf } from '../people/resumes';

/**
 * The same number picks the form sections in `entrySections` and the list in the resume, so the
 * two must keep matching keys.
 */
type Kind = keyof typeof entrySections;

/**
 * A function rather than a constant, because entries are pushed into these lists: a shared object
 * would mix the entries of several accounts.
 */
const empty = (): Resume => ({ person: {}, 1: [], 2: [], 3: [] });

/** Returns the form for an entry, or saves it. The id 0 creates a new entry. */
const entryForm =
  (kind: Kind): Service[string] =>
  (call) => {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    const sections = entrySections[kind];
    // Entry ids start at 1, so the id 0 finds nothing and `saved` stays undefined, which leads to
    // the push below.
    const saved = account.resume?.[kind].find(({ id }) => id === number(call, 'id'));
    if (!call.parts.length) return describeForm(call, sections, saved?.values, { hasCaptions: true });

    const values = readForm(call, sections, saved?.values);
    const errors = findFaults(call, sections, values);
    if (errors) return errors;
    // The resume is created only after the check for faults, so a rejected form leaves no empty
    // resume behind.
    const resume = (account.resume ??= empty());
    // `saved` is the object inside the list, so assigning to it updates the resume. A new entry
    // gets the highest id plus one: with the ids 1 and 3 it becomes 4, and in an empty list the 0
    // given to `Math.max` makes it 1.
    if (saved) saved.values = values;
    else resume[kind].push({ id: Math.max(0, ...resume[kind].map(({ id }) => id)) + 1, values });
    return { success: 1 };
  };

/**
 * Looks up the account named in the call, not the caller's own.
 */
const accountOf = (call: Call) => call.state.accounts.get(number(call, 'userId'));

/** The part of the service User that is about resumes and employers. */
export const Resumes: Service = {
  getResume: (call) => resumeOf(call, accountOf(call)),
  getEmployerInfo: (call) => employerOf(call, accountOf(call)),

  getResumeEditPersonalInfoForm(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    // The account's name fills the form until the personal part has a name of its own, which then
    // wins as it is spread later.
    const saved = { name: account.name, ...account.resume?.person };
    if (!call.parts.length) return describeForm(call, personSections, saved, { hasCaptions: true });
    const person = readForm(call, personSections, saved);
    const errors = findFaults(call, personSections, person);
    if (errors) return errors;
    // Replaces the personal part as a whole and keeps the three lists of entries.
    account.resume = { ...(account.resume ?? empty()), person };
    return { success: 1 };
  },
  getResumeEditWorkExperienceForm: entryForm(1),
  getResumeEditEducationForm: entryForm(2),
  getResumeEditLanguageForm: entryForm(3),

  deleteResumeItem(call) {
    const account = me(call);
    const resume = account?.resume;
    const kind = number(call, 'type') as Kind;
    // The cast above checks nothing at run time, so this test also turns down a type that has no
    // list.
    if (!account || !resume?.[kind]) return { success: 0 };
    const left = resume[kind].filter(({ id }) => id !== number(call, 'id'));
    // Must be worked out before the next line replaces the list, or both lengths would be the
    // same.
    const isFound = left.length < resume[kind].length;
    resume[kind] = left;
    // The form requires a name, so without one the personal part is empty, too.
    if (!resume.person.name && ![resume[1], resume[2], resume[3]].flat().length) account.resume = undefined;
    return { success: isFound ? 1 : 0 };
  },

  getEmployerInfoForm(call) {
    const account = me(call);
    if (!account) return { error_msg: call.say(signedOut) };
    if (!call.parts.length) return describeForm(call, employerSections, account.employer, { hasCaptions: true });
    const values = readForm(call, employerSections, account.employer);
    const errors = findFaults(call, employerSections, values);
    if (errors) return errors;
    account.employer = values;
    return { success_message: call.say(['Saved', 'Сохранено', 'Պահպանված է']) };
  },
};

import type { UserSettingsData, UserSettingsRow, UserSettingsSection } from '@/api/endpoints/UserSettingsData';
import { VerificationType } from '@/common/enums';

const { IMID_VERIFICATION, COMPANY_VERIFICATION } = VerificationType;

/** A section, or another member of the settings, such as their title. */
type Member = UserSettingsData[string];

const asSection = (member: Member): UserSettingsSection => (typeof member === 'object' ? member : {});

const rowsOf = (member: Member): UserSettingsRow[] => Object.values(asSection(member).data ?? {});

const has = (rows: UserSettingsRow[], wanted: VerificationType) => rows.some(({ type }) => type === wanted);

/** The next step of the person's verification by the identity service. */
export const getUserVerificationType = (settings?: UserSettingsData) =>
  rowsOf(settings?.imid_verification)[0]?.buttonType;

/**
 * Joins the section at `index` with its counterpart, as the person's and the company's verification are shown together.
 * `used`: the sections joined so far.
 */
export function findAndMergeVerificationSections(members: Member[], index: number, used: ReadonlySet<number>) {
  const rows = rowsOf(members[index]);
  const isPersonal = has(rows, IMID_VERIFICATION);
  if (!asSection(members[index]).title || !(isPersonal || has(rows, COMPANY_VERIFICATION))) return undefined;

  const wanted = isPersonal ? COMPANY_VERIFICATION : IMID_VERIFICATION;
  const otherIndex = members.findIndex(
    (member, position) =>
      position !== index && !used.has(position) && !!asSection(member).title && has(rowsOf(member), wanted),
  );
  return otherIndex < 0 ? undefined : { mergedData: [...rows, ...rowsOf(members[otherIndex])], otherIndex };
}

/*
 * Wraps a caller's `renderRow` so that a section with both verifications draws them as one group.
 * The group appears where the person's row stands, and the company's own place stays empty.
 * Sections that lack either row are drawn unchanged.
 */
import { Fragment, type ReactNode } from 'react';
import type { UserSettingsRow } from '@/api/endpoints/UserSettingsData';
import { VerificationType } from '@/common/enums';
import { RowSeparator } from '@/ui/rows/RowSeparator';

type RenderRow = (
  row: UserSettingsRow & { isGrouped?: boolean },
  lastRow: boolean,
  key: string,
  position: number,
) => ReactNode;

/** Returns a function that draws each row of a section, with the company's verification right below the person's. */
export function getGroupedVerificationRows(rows: UserSettingsRow[], renderRow: RenderRow) {
  const person = rows.find(({ type }) => type === VerificationType.IMID_VERIFICATION);
  const company = rows.find(({ type }) => type === VerificationType.COMPANY_VERIFICATION);

  function drawRow(row: UserSettingsRow, position: number, isLast: boolean): ReactNode {
    if (!person || !company || (row.type !== person.type && row.type !== company.type)) {
      return renderRow(row, isLast, `${row.type}-${position}`, position);
    }
    // The person's row draws the company's too, so drawing it here would show it twice. For
    // company, text, person the results are nothing, the text, then the group.
    if (row.type === company.type) return null;
    // Both rows get the position of the person's row; the prefixes keep their keys apart.
    return (
      <Fragment key={`verification-group-${position}`}>
        {renderRow({ ...person, isGrouped: true }, false, `imid-${position}`, position)}
        <RowSeparator />
        {renderRow(company, false, `company-${position}`, position)}
      </Fragment>
    );
  }
  return drawRow;
}

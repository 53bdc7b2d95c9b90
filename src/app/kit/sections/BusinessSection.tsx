/*
 * Draws the verification blocks of companies and of people in all their states, then a group that
 * mixes both kinds. The first two groups go through the enums' values, so a new state turns up
 * here by itself. Pressing a block either writes its name or state into the text on top or, for a
 * rejected company, opens the sheet with the reasons.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import type { BusinessVerificationRowInfo } from '@/api/endpoints/BusinessSettingsMenuData';
import type { UserSettingsRow } from '@/api/endpoints/UserSettingsData';
import { BusinessVerificationStatus, ImIDVerificationStatus, VerificationType } from '@/common/enums';
import {
  BulletInformationBottomSheet,
  type BulletInformationHandle,
} from '@/screens/business/verification/BulletInformationBottomSheet';
import { BusinessVerificationBlock } from '@/screens/business/verification/BusinessVerificationBlock';
import { getGroupedVerificationRows } from '@/screens/business/verification/getGroupedVerificationRows';
import { ImIdVerificationBlock } from '@/screens/business/verification/ImIdVerificationBlock';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Every status gets a rejection reason, whether or not its block uses it. APPROVED comes a second
 * time, with a subtitle.
 */
const companies: BusinessVerificationRowInfo[] = [
  ...Object.values(BusinessVerificationStatus).map((type) => ({ type, rejection_reasons: ['The photo is too dark.'] })),
  { type: BusinessVerificationStatus.APPROVED, show_subtitle: 1, subtitle: 'The company has changed its name.' },
];

/**
 * The order matters: `rows[1]`, the person's row, is also the base for the blocks that show each
 * state of a person.
 */
const rows: UserSettingsRow[] = [
  { name: 'company', type: VerificationType.COMPANY_VERIFICATION },
  { name: 'imid', type: VerificationType.IMID_VERIFICATION, buttonType: ImIDVerificationStatus.VERIFY },
];

/** The verification of people and companies, in each state. */
export default function BusinessSection() {
  const { colors } = useAppTheme();
  // The sheet is opened through this ref, so its content is handed over at the press and not kept
  // in state.
  const reasons = useRef<BulletInformationHandle>(null);
  const [pressed, setPressed] = useState('');

  // The position serves as the key because a status isn't unique: APPROVED occurs twice. The first
  // block gets no separator, and a title in `rowInfo` would replace the default one.
  const drawCompany = (rowInfo: BusinessVerificationRowInfo, position: number) => (
    <BusinessVerificationBlock
      key={position}
      rowInfo={{ title: 'Company Verification', ...rowInfo }}
      showSeparator={position > 0}
      onOpenBottomSheet={() => setPressed('company')}
      onOpenRejectedBottomSheet={(items, onAction) =>
        reasons.current?.open({ title: 'Request failed', items, onAction })
      }
    />
  );
  // A row without a `buttonType` sets an empty text, which is shown as "nothing".
  const drawPerson = (row: UserSettingsRow, key: string) => (
    <ImIdVerificationBlock key={key} row={row} onActivate={({ buttonType }) => setPressed(buttonType ?? '')} />
  );
  // The helper takes all rows and a function that draws one, and returns the function used for the
  // mixed group below. There the company is always drawn as SUBMITTED and at position 0, so
  // without a separator; the person's row keeps its own state, VERIFY, and the key that the helper
  // gives.
  const drawRow = getGroupedVerificationRows(rows, (row, _, key) =>
    row.type === VerificationType.IMID_VERIFICATION
      ? drawPerson(row, key)
      : drawCompany({ type: BusinessVerificationStatus.SUBMITTED }, 0),
  );

  // The margin of -20 undoes the section screen's padding, so the background spans the full width;
  // the text on top gets the 20 back.
  return (
    <View style={{ gap: 12, marginHorizontal: -20, paddingVertical: 20, backgroundColor: colors.bgSecondary }}>
      <KText style={{ marginHorizontal: 20, color: colors.text300 }}>Pressed: {pressed || 'nothing'}</KText>
      <KSectionBlock noBorder>{companies.map(drawCompany)}</KSectionBlock>
      <KSectionBlock noBorder>
        {Object.values(ImIDVerificationStatus).map((buttonType) => drawPerson({ ...rows[1], buttonType }, buttonType))}
      </KSectionBlock>
      <KSectionBlock noBorder>{rows.map((row, position) => drawRow(row, position, false))}</KSectionBlock>
      <BulletInformationBottomSheet ref={reasons} />
    </View>
  );
}

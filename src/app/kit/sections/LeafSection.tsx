/*
 * Puts small parts of the account, seller and business screens on one page with sample data:
 * icons, rows, charts, a help text and three bottom sheets. The sheets are mounted at the end and
 * opened through refs, two of them local and the message sheet's shared from sheetRefs. Text saved
 * in the message sheet and the action of the reasons sheet both end up in the note shown near the
 * top.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HelpBodyComponent } from '@/screens/account/help/HelpBodyComponent';
import { OtherIcon } from '@/ui/icons/OtherIcon';
import { BarChartComponent } from '@/frames/chart/BarChartComponent';
import {
  BenefitInformationBottomSheet,
  type BenefitInformationHandle,
} from '@/screens/business/verification/BenefitInformationBottomSheet';
import {
  BulletInformationBottomSheet,
  type BulletInformationHandle,
} from '@/screens/business/verification/BulletInformationBottomSheet';
import { InputMessageBottomSheet } from '@/screens/saved/InputMessageBottomSheet';
import { SortByIcon } from '@/ui/icons/SortByIcon';
import { VerifyPhoneIcon } from '@/ui/icons/VerifyPhoneIcon';
import { KButton } from '@/ui/buttons/KButton';
import { ActionRow } from '@/ui/rows/ActionRow';
import { KOptionRow } from '@/ui/rows/KOptionRow';
import { KSectionBlock } from '@/ui/rows/KSectionBlock';
import { inputMessageBottomSheetRef } from '@/ui/sheets/sheetRefs';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

const help = [
  '*How to post an ad',
  'Choose a category, add photos and say what you sell.',
  '1. Take photos by daylight',
  '#a clear title',
  '#the real price',
  '=Phone 10:00 to 19:00, and on Saturdays until noon',
  '(!) Never send money in advance.',
  '@image photos/car/7.svg 120 90',
  '',
  'The first photo is the one that people see in lists.',
  '@icon icons/help.svg',
  '',
  'Ask us whenever something is unclear.',
].join('\n');

/**
 * Counts from 0: days(3) gives [0, 1, 2].
 */
const days = (count: number) => Array.from({ length: count }, (_, i) => i);
/**
 * Three cases for the chart: a week with a zero among its values, a long run of 90 points, and one
 * where every value is 0. In each, x and y have equal length and pair up by position. In the long
 * run the labels start over every 30 points, so days 0, 30 and 60 all read "1 May", and the values
 * stay from 0 to 119: day 3 gives 111, day 4 gives 148 % 120 = 28. The cast on highlight keeps [5,
 * 6] a pair of literals instead of a number[].
 */
const charts = [
  {
    x: ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'],
    y: [3, 5, 0, 37, 12, 8, 20],
    highlight: [[5, 6]] as [5, 6][],
  },
  { x: days(90).map((day) => `${(day % 30) + 1} May`), y: days(90).map((day) => (day * 37) % 120) },
  { x: ['Mon', 'Tue'], y: [0, 0] },
];

/** Small components shared by the seller, account and business pages. */
export default function LeafSection() {
  const { colors } = useAppTheme();
  // Filled once the sheet at the end has mounted and null before that, hence the optional calls on
  // both refs.
  const benefits = useRef<BenefitInformationHandle>(null);
  const reasons = useRef<BulletInformationHandle>(null);
  // Passed to the message sheet as its starting value, so a saved note can be edited further.
  // While it is empty the page reads "none".
  const [note, setNote] = useState('');

  // The parameter can only be 0 or left out. "Refused benefits" passes 0, while "Benefits" leaves
  // success undefined; the rest of the content is the same for both. The button wraps the call in
  // an arrow function because the press event would otherwise arrive as success.
  const openBenefits = (success?: 0) =>
    benefits.current?.open({
      success,
      title: 'Verify your company',
      description: 'People trust sellers whom we have checked.',
      image: '/photos/flat/3.svg',
      benefits: [{ title: 'A mark on each of your ads' }, { title: 'A place in the directory of businesses' }],
      subtitle: 'What it takes',
      requirements: ['The tax number of your company', 'A photo of its registration'],
    });

  return (
    <View style={styles.column}>
      <View style={styles.line}>
        <SortByIcon />
        <OtherIcon stroke={colors.text400} />
        <OtherIcon width={15} height={15} fill={colors.text400} stroke={colors.text400} />
      </View>
      <VerifyPhoneIcon style={styles.centred} />
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Note: {note || 'none'}
      </KText>
      <KButton
        type="secondary"
        title="Note"
        onPress={() => inputMessageBottomSheetRef.current?.open({ value: note, handleSave: setNote })}
      />
      <KButton type="secondary" title="Benefits" onPress={() => openBenefits()} />
      <KButton type="secondary" title="Refused benefits" onPress={() => openBenefits(0)} />
      <KButton
        type="secondary"
        title="Reasons"
        onPress={() =>
          reasons.current?.open({
            title: 'Request failed',
            items: ['The photo of the registration can’t be read.', 'The tax number belongs to another company.'],
            footerInfo: 'Should you have any questions, please contact our',
            footerLinkText: 'support team',
            // Writes to the note, so that a press on the sheet's action leaves a visible trace on
            // the page.
            onAction: () => setNote('Started over'),
          })
        }
      />
      <KSectionBlock>
        <ActionRow label="Statistics" onPress={() => {}} />
        <ActionRow label="A topic with a title too long for the one line that it has" lastRow />
      </KSectionBlock>
      <KSectionBlock>
        <KOptionRow label="Views" textValue="1,204" showArrow onPress={() => {}} />
        <KOptionRow label="Price" textValue="9,000 ֏" oldValue="12,000 ֏" icon="#F83843" />
        <KOptionRow label="Company" type="verification" isVerified />
        <KOptionRow label="Calls" textValue="0" inactive lastRow onPress={() => {}} />
      </KSectionBlock>
      {charts.map((data, position) => (
        <KSectionBlock key={position} noPadding>
          <BarChartComponent data={data} />
        </KSectionBlock>
      ))}
      <View style={styles.empty}>
        <BarChartComponent data={[]} />
      </View>
      <View>
        <HelpBodyComponent body={help} />
      </View>
      <InputMessageBottomSheet />
      <BenefitInformationBottomSheet ref={benefits} />
      <BulletInformationBottomSheet ref={reasons} />
    </View>
  );
}

/**
 * The "empty" style gives the chart without data a box of fixed height, since it stands outside
 * the section blocks that hold the others.
 */
const styles = StyleSheet.create({
  column: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  centred: { alignSelf: 'center' },
  empty: { height: 400 },
});

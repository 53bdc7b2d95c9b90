/*
 * Shows a week of opening hours in a bottom sheet that the parent opens through `ref`. The title
 * stands outside `RequestContent`, so it is there while the hours still load, and gains the open
 * or closed status once `data` arrives. The rows are drawn from the reply's list, with today's row
 * set apart by font and color.
 */
import type { Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useGetBusinessHoursQuery } from '@/api/endpoints/sellers';
import type { Id } from '@/api/replies';
import { Loading } from '@/frames/Loading';
import { RequestContent } from '@/frames/RequestContent';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';

/** A business's opening hours on each day of the week. */
export function BusinessHoursBottomSheet({ ref, userId }: { ref: Ref<KBottomSheetHandle>; userId: Id }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  // Belongs to the sheet's component, not to its content: the request starts when the parent
  // renders this component, even if the sheet is never opened. Parents should therefore render it
  // only where hours can be expected.
  const request = useGetBusinessHoursQuery({ id: userId });
  const { data } = request;

  return (
    <KBottomSheet ref={ref} name="businessHoursSheet">
      <KBottomSheetScrollView contentContainerStyle={styles.content}>
        <KText type="h-xl" accessibilityRole="header" style={styles.title}>
          {data
            ? t('business_hours_header', { status: t(data.is_open === 1 ? 'open_now' : 'closed_now') })
            : t('business_hours')}
        </KText>
        <RequestContent
          request={request}
          noticeOf={() => null}
          loading={
            <View style={styles.loading}>
              <Loading />
            </View>
          }
        >
          {({ list = [] }) =>
            list.map(({ day, from, to, today }, index) => {
              // Font and color change together, so they are chosen as one pair. `as const` keeps
              // the pair a tuple; as a plain array, `type` could also be a style and wouldn't fit
              // `KText`.
              const [type, style] = today === 1 ? (['h-sm', styles.today] as const) : (['p-sm', styles.text] as const);
              // The line separates rows, so the last one has none: of 7 days, indexes 0 to 5 get
              // it and 6 doesn't. With an empty `to`, `from` stands alone without a dash, which
              // leaves room for a word instead of a time.
              return (
                <View key={index} style={[styles.row, index < list.length - 1 && styles.line]}>
                  <KText type={type} numberOfLines={1} style={[styles.day, style]}>
                    {day}
                  </KText>
                  <KText type={type} numberOfLines={1} style={style}>
                    {to ? `${from} - ${to}` : from}
                  </KText>
                </View>
              );
            })
          }
        </RequestContent>
      </KBottomSheetScrollView>
    </KBottomSheet>
  );
}

/**
 * A function of the theme, since nearly every text and line here takes its color from it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    content: { backgroundColor: colors.bgPrimary, paddingHorizontal: 24, paddingBottom: 32 },
    title: { color: colors.text100, marginBottom: 16 },
    loading: { paddingVertical: 40 },
    row: { flexDirection: 'row', gap: 12, paddingVertical: 14 },
    line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.border100 },
    day: { flex: 1 },
    text: { color: colors.text100 },
    today: { color: colors.textBrand },
  });

/*
 * Shows a business's opening hours as a full page, for the `id` in the route's parameters.
 * `RequestPage` hands the reply to the function below it, which puts the server's message in one
 * block and a row for each day in another. The rows hold no state and depend only on their entry
 * in the list and on the theme.
 */
import { StyleSheet, View } from 'react-native';
import type { BusinessDay } from '@/api/endpoints/BusinessHoursData';
import { useGetBusinessHoursQuery } from '@/api/endpoints/sellers';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export default function BusinessPageHoursScreen() {
  const { id } = useRouteParams<'BusinessPageHoursScreen'>();
  const request = useGetBusinessHoursQuery({ id });

  // The default for `list` lets a reply without days still show its message, above an empty block.
  return (
    <RequestPage request={request} noticeOf={() => false}>
      {({ message, list = [] }) => (
        <NavBarScrollView showNavbarHeader={false}>
          <SectionBlock>
            <TextWrapper color="text" style={styles.message}>
              {message}
            </TextWrapper>
          </SectionBlock>
          <SectionBlock>
            {list.map((day, index) => (
              <Day key={index} {...day} />
            ))}
          </SectionBlock>
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

/**
 * Gets the fields of one list entry as its props. `today` goes through `Number`, so both 1 and '1'
 * make the day's name bold, while a missing value gives NaN and the normal weight.
 */
function Day({ day, from, to, today }: BusinessDay) {
  const { colors } = useAppTheme();

  // Only what depends on the theme or on the day is set inline. The name takes the free width,
  // which pushes the times to the right edge; from, dash and to are separate texts, so that they
  // line up from row to row.
  return (
    <View style={[styles.row, { borderBottomColor: colors.border100 }]}>
      <TextWrapper
        color="text"
        numberOfLines={1}
        style={{ flex: 1, fontSize: 17, fontWeight: Number(today) === 1 ? '900' : '400' }}
      >
        {day}
      </TextWrapper>
      <TextWrapper color="text" numberOfLines={1} style={styles.time}>
        {from}
      </TextWrapper>
      <TextWrapper color="light" numberOfLines={1} style={styles.dash}>
        -
      </TextWrapper>
      <TextWrapper color="text" numberOfLines={1} style={styles.time}>
        {to}
      </TextWrapper>
    </View>
  );
}

/**
 * Created once for the screen and its rows, so nothing in it may depend on the theme.
 */
const styles = StyleSheet.create({
  message: { padding: 16, fontSize: 18, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    paddingVertical: 16,
    paddingHorizontal: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  // Only a minimum: "closed" is wider than a time in some languages.
  time: { minWidth: 56, fontSize: 17, textAlign: 'right' },
  dash: { marginHorizontal: 10, fontSize: 17, textAlign: 'center' },
});

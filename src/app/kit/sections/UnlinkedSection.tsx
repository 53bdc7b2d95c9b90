/*
 * Lists buttons that each open one route directly and shows, below them, the value that the
 * category selector hands back. The selector gets the state setter as a route parameter, so what
 * it passes to that function appears here as JSON.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** Screens that no menu leads to: some open from a notification, some not at all. */
export default function UnlinkedSection() {
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // The type stays open because the value is only printed. The first text is "none" with its
  // quotes, as JSON.stringify adds them.
  const [category, setCategory] = useState<unknown>('none');

  // A key is both the button's title and its React key, so no two entries can share one.
  const screens = {
    'Business menu': () => openRoute('UserBusinessScreen'),
    'Hours of a business': () => openRoute('BusinessPageHoursScreen', { id: 'ararat-auto' }),
    'Whom to review': () => openRoute('MySuggestedReviewsScreen'),
    'Received reviews': () => openRoute('MyReceivedReviewsScreen'),
    'Written reviews': () => openRoute('MyLeftReviewsScreen'),
    'Payment through Idram': () => openRoute('IDramPaymentScreen'),
    'Category on a page': () =>
      openRoute('FiltersNavigator', { screen: 'CategorySelectorScreen', params: { selectValue: setCategory } }),
  };

  return (
    <View style={{ gap: 12 }}>
      {Object.entries(screens).map(([title, open]) => (
        <KButton key={title} type="secondary" title={title} onPress={open} />
      ))}
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Category: {JSON.stringify(category)}
      </KText>
    </View>
  );
}

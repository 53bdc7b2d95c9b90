/*
 * Offers a button for each review and hours screen, and opens it through `openRoute` with the
 * parameters it takes. The first two screens show a given business and need its id; the other four
 * get no parameters.
 */
import { View } from 'react-native';
import { useOpenRoute } from '@/routing/openRoute';
import { KButton } from '@/ui/buttons/KButton';

/** The ways to sellers' hours and reviews that no menu has. "Session" signs in. */
export default function ReviewSection() {
  // `UserReviewsScreen` receives the business id twice, on its own and inside `user`, so both have
  // to change together.
  const openRoute = useOpenRoute();

  return (
    <View style={{ gap: 12 }}>
      <KButton
        type="secondary"
        title="Reviews of a business"
        onPress={() => openRoute('UserReviewsScreen', { id: 'ararat-auto', user: { id: 'ararat-auto' } })}
      />
      <KButton
        type="secondary"
        title="Hours of a business"
        onPress={() => openRoute('BusinessPageHoursScreen', { id: 'ararat-auto' })}
      />
      <KButton type="secondary" title="Own reviews" onPress={() => openRoute('MyReviewsMenuScreen')} />
      <KButton type="secondary" title="Whom to review" onPress={() => openRoute('MySuggestedReviewsScreen')} />
      <KButton type="secondary" title="Received reviews" onPress={() => openRoute('MyReceivedReviewsScreen')} />
      <KButton type="secondary" title="Written reviews" onPress={() => openRoute('MyLeftReviewsScreen')} />
    </View>
  );
}

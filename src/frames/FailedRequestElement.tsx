/*
 * Shows the failure picture with a translated title and explanation, and a retry button if the
 * caller passes `tryAgain`. The themed container and the empty-state block do the layout, so this
 * adds the texts, the button and the room at the bottom.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CAction } from '@/ui/buttons/CAction';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { CommunicationFailedIcon } from './CommunicationFailedIcon';
import { ContainerElement } from './ContainerElement';
import { EmptyElement } from './EmptyElement';
import { useTabBar } from './useTabBar';

/** What a screen shows in place of its content when the request for it has failed. */
export function FailedRequestElement({ tryAgain }: { tryAgain?: () => void }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { tabBarHeight } = useTabBar();

  // The padding keeps the content 10 points clear of the tab bar: a bar of 50 gives 60.
  return (
    <ContainerElement style={[styles.place, { paddingBottom: tabBarHeight + 10 }]}>
      <EmptyElement
        icon={<CommunicationFailedIcon />}
        title={t('empty_communication_title')}
        description={t('empty_communication_description')}
      />
      {tryAgain && (
        <CAction onPress={tryAgain} style={styles.retry}>
          <KText type="p-md" style={{ color: colors.textBrand }}>
            {t('try_again')}
          </KText>
        </CAction>
      )}
    </ContainerElement>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center' },
  retry: { marginTop: 20, padding: 10 },
});

/*
 * Lets people write to the support team, with photos, in a form whose fields come from a request.
 * The controller hook holds the values, the photos and the sending; the code here loads the form,
 * gives it to the hook and lays out what the hook returns. When the reply carries a message, a
 * closing page takes the place of the form.
 */
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, type ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useGetContactSupportFormQuery } from '@/api/endpoints/help';
import { KFormComponent } from '@/forms/KFormComponent';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { SentPage } from '@/frames/SentPage';
import { useTabBar } from '@/frames/useTabBar';
import { useAppSelector } from '@/store/hooks';
import { getUserId } from '@/store/userSlice';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { AttachmentPreview } from './AttachmentPreview';
import { useContactSupportController } from './useContactSupportController';

/** The `key` empties the form when somebody else signs in. */
export default function ContactSupportScreen() {
  return <SupportForm key={useAppSelector(({ user }) => getUserId(user))} />;
}

function SupportForm() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const { bottom } = useSafeAreaInsets();
  const { tabBarHeight } = useTabBar();
  const scrollView = useRef<ScrollView>(null);
  const request = useGetContactSupportFormQuery();
  // Hooks can't wait for the request, so this one is called with undefined until the form has
  // loaded.
  const support = useContactSupportController(request.data);

  // Scrolls to the button, which the keyboard has covered.
  useEffect(() => {
    // No scroll view may be mounted when the keyboard closes, for example while the form loads or
    // once the closing page is shown, hence the `?.`.
    const listener = Keyboard.addListener('keyboardDidHide', () => scrollView.current?.scrollToEnd());
    return () => listener.remove();
  }, []);

  // Must stay below the hooks, since React needs the same ones on every render. A reply without a
  // message doesn't end here: the form stays, and the controller reports an error.
  if (support.submitData?.message) return <SentPage message={support.submitData.message} />;
  // The padding at the bottom is at least 42: an inset of 20 still gives 42, one of 48 gives 56.
  // The height of the tab bar is added above the button, so the scroll view is told not to make
  // room for it again.
  return (
    <RequestPage request={request} backgroundColor={colors.bgSecondary}>
      {(data) => (
        <NavBarKeyboardAwareScrollView
          ref={scrollView}
          backgroundColor={colors.bgSecondary}
          needExtraTabBarHeight={false}
          keyboardShouldPersistTaps="handled"
          // Android's navigation buttons may be taller than an iPhone's home indicator.
          contentContainerStyle={[styles.content, { paddingBottom: Math.max(42, bottom + 8) }]}
        >
          <KFormComponent
            {...support.form}
            data={{ ...data, info: data.info || t('contact_support_info') }}
            buttonLabel={t('send')}
            showSectionErrors
            submitButtonContainerStyle={{ marginTop: 20 + tabBarHeight, marginHorizontal: 16 }}
            attachmentButtonLabel={t('attach_image')}
            attachmentDisabled={support.isAttachDisabled}
            onAttachmentPress={support.openAttachmentPicker}
            attachmentPreview={
              <AttachmentPreview
                attachments={support.attachments}
                hasOversizeAttachment={support.hasOversizeAttachment}
                oversizeText={t('contact_support_file_size_error')}
                onRemove={support.removeAttachment}
              />
            }
          />
        </NavBarKeyboardAwareScrollView>
      )}
    </RequestPage>
  );
}

/**
 * Lets a short form fill the height of the screen.
 */
const styles = StyleSheet.create({ content: { flexGrow: 1 } });

/*
 * Shows the chosen photos in a strip that scrolls sideways, each with a button that removes it,
 * and an error below them when one is too large. It holds no state: the list, the verdict on the
 * size and the removal come from the caller.
 */
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { Easing, FadeInRight, FadeOutRight, LinearTransition } from 'react-native-reanimated';
import { CAction } from '@/ui/buttons/CAction';
import { CloseIcon } from '@/ui/icons/CloseIcon';
import { CachedImage } from '@/ui/images/CachedImage';
import { ignoreSecondTap } from '@/ui/secondTap';
import { SpokenText } from '@/ui/text/SpokenText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type AttachmentPreviewProps = {
  /** The photos' URIs. */
  attachments: string[];
  /**
   * Tells that at least one photo is too large, not which one.
   */
  hasOversizeAttachment: boolean;
  oversizeText: string;
  onRemove: (index: number) => void;
};

/** The photos that go along with a message. */
export function AttachmentPreview({
  attachments,
  hasOversizeAttachment,
  oversizeText,
  onRemove,
}: AttachmentPreviewProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();

  // Photos are removed by position. Once the one at index 1 is gone, the one from index 2 sits
  // there, and a quick second tap on the same spot would remove it too.
  const remove = (index: number) => {
    // The next photo takes the place of this one.
    ignoreSecondTap();
    onRemove(index);
  };

  // This also hides the error, which can't outlast the photos it speaks of.
  if (!attachments.length) return null;
  return (
    <View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
        {attachments.map((address, index) => (
          <Animated.View key={address} entering={entering} exiting={exiting} layout={moving}>
            <CachedImage source={{ uri: address }} style={styles.photo} />
            <CAction accessibilityLabel={t('delete')} hitSlop={8} onPress={() => remove(index)} style={styles.remove}>
              <CloseIcon width={14} height={14} />
            </CAction>
          </Animated.View>
        ))}
      </ScrollView>
      {hasOversizeAttachment && (
        <SpokenText type="p-sm" style={[styles.error, { color: colors.textError }]}>
          {oversizeText}
        </SpokenText>
      )}
    </View>
  );
}

/**
 * The animations are built once, outside the component, so that a render doesn't create them anew.
 * Photos come and go on the right within 240 ms, while the others spring to their new places.
 */
const entering = FadeInRight.duration(240).easing(Easing.out(Easing.quad));
const exiting = FadeOutRight.duration(240).easing(Easing.out(Easing.quad));
const moving = LinearTransition.springify().damping(18).mass(0.4);

const styles = StyleSheet.create({
  row: { gap: 12, paddingLeft: 16, paddingRight: 16, paddingTop: 12, paddingBottom: 24 },
  photo: { width: 169, height: 169, borderRadius: 8 },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    padding: 6,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  error: { marginTop: 8, marginHorizontal: 16 },
});

/*
 * Gathers the small drawn parts of the interface, such as logos, arrows, icons, images and post
 * labels, in wrapping rows. Colours come from the theme, apart from some labels that bring fixed
 * ones as data. The one piece of state dims the FadingImage, while the CachedImage beside it has
 * the same source and style and stays as it is for comparison. KSvg gets a path and a fallback
 * icon to draw in its place.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Close from '@/img/close.svg';
import whiteLogo from '@/img/white_logo.png';
import { CachedImage } from '@/ui/images/CachedImage';
import { ChevronRightIcon } from '@/ui/icons/ChevronRightIcon';
import { CloseIcon } from '@/ui/icons/CloseIcon';
import { FadingImage } from '@/ui/images/FadingImage';
import { KButton } from '@/ui/buttons/KButton';
import { KDot } from '@/ui/KDot';
import { KSvg } from '@/ui/images/KSvg';
import { LogoImage } from '@/ui/images/LogoImage';
import { NavigationImageIcon } from '@/ui/images/NavigationImageIcon';
import { PostLabel } from '@/ui/PostLabel';
import { RightArrow } from '@/ui/icons/RightArrow';
import { RightArrowIcon } from '@/ui/icons/RightArrowIcon';
import { RowSeparator } from '@/ui/rows/RowSeparator';
import { StarBulletPoint } from '@/ui/rows/StarBulletPoint';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * "as const" keeps 'row', 'wrap' and 'center' as literal types; widened to string, they would no
 * longer fit the style prop of View. The row of labels puts { gap: 0 } after this style in an
 * array, and the later entry wins.
 */
const line = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

export default function DrawingSection() {
  const { colors } = useAppTheme();
  // Flipped by the "showOpacity" button and read by FadingImage alone.
  const [isDimmed, setIsDimmed] = useState(false);
  // The fixed size comes from the styles at the end, the background from the theme, so the pair
  // has to be put together during render.
  const picture = [styles.picture, { backgroundColor: colors.controlBrand100 }];

  return (
    <View style={{ gap: 12 }}>
      <View style={line}>
        <LogoImage width={136} height={60} />
        <LogoImage width={54} height={24} />
      </View>
      <View style={line}>
        {(['tiny', 'small', 'inline', '20', '24', '32'] as const).map((size) => (
          <RightArrow key={size} size={size} />
        ))}
        <RightArrow type="down" marginLeft={3} tintColor={colors.textBrand} />
        <RightArrowIcon />
        <ChevronRightIcon fill={colors.text100} />
        <CloseIcon fill={colors.text100} />
        <StarBulletPoint />
        <NavigationImageIcon source={Close} tintColor={colors.accentRaspberry} />
        <KDot />
      </View>
      <RowSeparator />
      <View style={line}>
        <CachedImage source={whiteLogo} style={picture} />
        <FadingImage source={whiteLogo} showOpacity={isDimmed} style={picture} />
        <KSvg uri="/nowhere.svg" width={32} height={32} fallback={<CloseIcon fill={colors.textError} />} />
        <KButton type="secondary" size="small" title="showOpacity" onPress={() => setIsDimmed(!isDimmed)} />
      </View>
      <View style={[line, { gap: 0 }]}>
        <PostLabel data={{ text: 'Շտապ', color: '#FFFFFF', bg: '#F83843' }} />
        <PostLabel data={{ text: 'Հնարավոր է փոխանակում', color: colors.text100, bg: colors.bgTop, size: 'large' }} />
        <PostLabel data={{ text: 'Срочно', color: '#FFFFFF', bg: '#744BF0', isDisabled: true }} />
        <PostLabel
          type="promotion"
          data={{ text: 'New', color: colors.textBrand, bg: colors.bgBrand, size: 'veryLarge' }}
        />
      </View>
    </View>
  );
}

/**
 * Declared after the component that reads it, which works because the component runs only once the
 * whole module has been evaluated.
 */
const styles = { picture: { width: 80, height: 60, borderRadius: 8 } };

import { useEffect, useRef, useState } from 'react';
import { Image, Platform, StatusBar, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import whiteLogo from '@/img/white_logo.png';
import { useAppSelector } from '@/store/hooks';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { useFrameSize } from '@/ui/useFrameSize';
import { LanguageSelectionBottomSheet } from './LanguageSelectionBottomSheet';

const LOGO_SIZE = 104;
/** In pixels: from the top to the middle of the logo above the language sheet; less if there is no room for both. */
const LOGO_CENTER = 340;
const SHEET_HEIGHT = 340;

/** Covers the app until `getAppInit` has ended and the fonts are there. At first start, it asks for the language. */
export function CustomSplashScreen() {
  const { height } = useFrameSize();
  const isFirstRun = useAppSelector(({ user }) => !user.nufComplete);
  // The language sheet stays until the app is ready.
  const [asksForLanguage] = useState(isFirstRun);
  const sheetRef = useRef<KBottomSheetHandle>(null);
  const offset = useSharedValue(0);
  const [lift] = useState(() => Math.min(LOGO_CENTER, height - SHEET_HEIGHT - LOGO_SIZE * 0.75) - height / 2);

  useEffect(() => {
    if (isFirstRun)
      offset.set(withDelay(500, withTiming(lift, { duration: 650, easing: Easing.bezier(0.42, 0, 1, 1) })));
  }, [isFirstRun, lift, offset]);

  useEffect(() => {
    if (!isFirstRun) return;
    const timer = setTimeout(() => sheetRef.current?.present(), 100);
    return () => clearTimeout(timer);
  }, [isFirstRun]);

  const lifted = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  return (
    <>
      <View style={[StyleSheet.absoluteFill, styles.layer]}>
        <Animated.View style={lifted}>
          <Image accessibilityLabel="Kelvo" source={whiteLogo} style={styles.logo} />
        </Animated.View>
      </View>
      {asksForLanguage && <LanguageSelectionBottomSheet ref={sheetRef} />}
    </>
  );
}

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: Platform.OS === 'android' ? StatusBar.currentHeight : 0,
    backgroundColor: '#0181FF',
  },
  logo: { width: LOGO_SIZE, height: LOGO_SIZE },
});

/*
 * Tries out the tab bar and the list box screen from one column of buttons. The tab bar is driven
 * through the functions of useTabBar; the list box gets the chosen value and a setter, and its
 * answer is shown at the top. The forty numbered lines below make the content long.
 */
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { useTabBar } from '@/frames/useTabBar';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/**
 * Maps labels to values counted from 1: options(3) gives { 'Option 1': 1, 'Option 2': 2, 'Option
 * 3': 3 }.
 */
const options = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`Option ${i + 1}`, i + 1]));

export default function FrameSection() {
  const { colors } = useAppTheme();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { showTabBar, dimTabBar, hideTabBar } = useTabBar();
  // Starts on a value that both lists contain, so "Option 2" is the selection passed on at the
  // first opening.
  const [chosen, setChosen] = useState<unknown>(2);

  const openListBox = (count: number) =>
    navigation.navigate('ListBoxScreen', {
      options: options(count),
      selectedOption: chosen,
      selectValue: setChosen,
      navigationTitle: `One of ${count}`,
    });

  const actions = {
    'Dim the tab bar': dimTabBar,
    'Hide the tab bar': hideTabBar,
    'Show the tab bar': showTabBar,
    'Hide and show the tab bar': () => {
      hideTabBar();
      // Asks for the bar again 100 ms after hiding it, so the two requests follow closely.
      setTimeout(showTabBar, 100);
    },
    'Choose one of 19': () => openListBox(19),
    'Choose one of 20': () => openListBox(20),
  };

  return (
    <View style={{ gap: 8 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Chosen: {String(chosen)}
      </KText>
      {Object.entries(actions).map(([title, onPress]) => (
        <KButton key={title} type="secondary" size="small" title={title} onPress={onPress} />
      ))}
      {Array.from({ length: 40 }, (_, i) => (
        <KText key={i} type="p-lg" style={{ color: colors.text100 }}>
          Line {i + 1}
        </KText>
      ))}
    </View>
  );
}

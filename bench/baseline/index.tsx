/*
 * Draws 200 rows of plain text in a `FlashList`, inside the gesture, safe area and navigation
 * providers.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';

/** A minimal app with one tab and a list, which `npm run bench` compares with the real app. */
const Tab = createBottomTabNavigator();
/**
 * `i` starts at 0, so the labels run from "Row 1" to "Row 200". The list is made once, outside the
 * component, so a new render gets the same array.
 */
const rows = Array.from({ length: 200 }, (_, i) => `Row ${i + 1}`);

const Rows = () => <FlashList data={rows} renderItem={({ item }) => <Text style={{ padding: 16 }}>{item}</Text>} />;

/**
 * `flex: 1` lets the root fill the screen, which gives the list a height to draw in.
 */
const Baseline = () => (
  <GestureHandlerRootView style={{ flex: 1 }}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Tab.Navigator>
          <Tab.Screen name="Rows" component={Rows} />
        </Tab.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </GestureHandlerRootView>
);

registerRootComponent(Baseline);

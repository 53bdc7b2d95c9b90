/*
 * Lets people type an address or move a map under a pin, and gives the result to the page that
 * opened this one. `useAddressChoice` holds the address and the suggestions, while the screen
 * itself keeps just the focused field. That field decides what fills the space below the inputs:
 * its suggestions if it has text and there are some, otherwise the map. Nothing reaches
 * `selectValue` before "Save", which first waits for `finish` and then asks `getChange` for the
 * values to pass on.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Keyboard, ScrollView, StyleSheet, type TextInputProps, View } from 'react-native';
import type { AddressSuggestion } from '@/api/endpoints/location';
import { KKeyboardAvoidingView } from '@/frames/KKeyboardAvoidingView';
import { NavBarBaseView } from '@/frames/NavBarBaseView';
import { NavigationTextButton } from '@/frames/header/NavigationTextButton';
import { useNavBar } from '@/frames/useNavBar';
import { useTabBar } from '@/frames/useTabBar';
import { keepFocus } from '@/platform/keepFocus';
import type { MapHandle } from '@/platform/mapProps';
import { useRouteParams } from '@/routing/useRouteParams';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { CAction } from '@/ui/buttons/CAction';
import { KInput } from '@/ui/fields/KInput';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { type AddressField, isEmpty, needsBuilding, placeOf } from './addressRules';
import LocationPin from './location_pin.svg';
import { MapViewComponent } from '../maps/MapViewComponent';
import { getStreetRegion, readPoint } from '../maps/mapRegions';
import { useAddressChoice } from './useAddressChoice';

/** An address, typed with the server's help or found under the pin of a map. */
export default function AddressSelectorScreen() {
  const params = useRouteParams<'AddressSelectorScreen'>();
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const { largeHeaderHeight } = useNavBar();
  const { tabBarHeight, showTabBar } = useTabBar();
  // Shared with `useAddressChoice`. It has no map to point to while the suggestions take the map's
  // place, as the map is unmounted then.
  const map = useRef<MapHandle>(null);
  const [focused, setFocused] = useState<AddressField>();
  const {
    address,
    canEditBuilding,
    suggestions,
    typeStreet,
    typeBuilding,
    pick,
    moveMap,
    finish,
    stopWaiting,
    getChange,
  } = useAddressChoice(params, map);
  const { street, building } = address;
  // An address without a place leaves all three undefined, so the map gets neither a marker nor a
  // region to start from.
  const { point, words, markerName } = placeOf(address) ?? {};
  // An emptied field hides its suggestions even if the last ones are still in memory.
  const shownSuggestions = focused && address[focused] ? suggestions[focused] : undefined;

  useWhenFocused(() => {
    showTabBar();
    // Otherwise the loading veil of "Save" would cover the page that people go on to.
    return stopWaiting;
  });

  const save = async () => {
    // Focus is checked twice: before waiting, so that a tap on a page that is already being left
    // does nothing, and after it, because people may have gone elsewhere meanwhile and `goBack`
    // would then act on the wrong page. A falsy result of `finish` keeps the page open.
    if (!navigation.isFocused() || !(await finish()) || !navigation.isFocused()) return;
    const change = getChange();
    // The change is spread into the street, point and building that `selectValue` takes. Without a
    // change the page closes and the caller isn't told anything.
    if (change) params.selectValue(...change);
    navigation.goBack();
  };

  const choose = (suggestion: AddressSuggestion) => {
    if (focused) pick(suggestion, focused);
    // Dismissing the keyboard blurs the field, which clears `focused` and brings the map back.
    Keyboard.dismiss();
  };

  const watchFocus = (field: AddressField) => ({
    onFocus: () => setFocused(field),
    // When people go from one field straight to the other, the new field's focus may be handled
    // before the old one's blur. Clearing only its own name keeps a late blur from wiping out the
    // new focus.
    onBlur: () => setFocused((current) => (current === field ? undefined : current)),
  });

  // The pin is pale while there is text but no point for it yet. With the old API the map neither
  // reacts to touch nor reports its region, so an address can come from typing alone. The building
  // field is dimmed by its wrapper, but it is `editable` that stops the typing.
  return (
    <NavBarBaseView rightComponent={<NavigationTextButton label={t('save')} onPress={save} />}>
      <View style={[styles.fill, { paddingTop: largeHeaderHeight, paddingBottom: tabBarHeight }]}>
        <KKeyboardAvoidingView noPadding noAndroidOffset>
          <View style={styles.fields}>
            <KInput
              value={street}
              onChangeText={typeStreet}
              placeholder={t('enter_street')}
              leftComponent={<LocationPin color={colors.text100} />}
              inputStyle={styles.besidePin}
              inputProps={typingHelp}
              {...watchFocus('street')}
            />
            {needsBuilding(params) && (
              <View style={!canEditBuilding && styles.disabled}>
                <KInput
                  value={building}
                  onChangeText={typeBuilding}
                  placeholder={t('enter_building')}
                  inputProps={{ ...typingHelp, editable: canEditBuilding }}
                  {...watchFocus('building')}
                />
              </View>
            )}
          </View>
          {shownSuggestions?.length ? (
            <ScrollView
              {...keepFocus}
              keyboardShouldPersistTaps="always"
              style={styles.fill}
              contentContainerStyle={styles.suggestions}
            >
              {shownSuggestions.map((suggestion) => (
                <CAction
                  key={suggestion.place_id}
                  onPress={() => choose(suggestion)}
                  style={[styles.suggestion, { borderBottomColor: colors.border100 }]}
                >
                  <TextWrapper color="light" style={styles.description}>
                    {suggestion.description}
                  </TextWrapper>
                </CAction>
              ))}
            </ScrollView>
          ) : (
            <MapViewComponent
              ref={map}
              enableMarker
              isPinPale={!point && !isEmpty(address)}
              disableInteractions={params.useLegacyApi}
              // The pin stays at its house while people zoom.
              scrollDuringRotateOrZoomEnabled={false}
              // The suggestions hide the map, which then opens again.
              initialRegion={point && !words ? getStreetRegion(readPoint(point.lat, point.long)) : undefined}
              markerName={markerName}
              markerCoordinate={point && { latitude: point.lat, longitude: point.long }}
              onRegionChange={params.useLegacyApi ? undefined : moveMap}
            />
          )}
        </KKeyboardAvoidingView>
      </View>
    </NavBarBaseView>
  );
}

/**
 * Common to both fields; the building field spreads it into a new object to add `editable`.
 */
const typingHelp: TextInputProps = {
  maxLength: 128,
  returnKeyType: 'search',
  autoCapitalize: 'none',
  autoCorrect: false,
  autoComplete: 'off',
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  fields: { gap: 12, paddingHorizontal: 20, paddingVertical: 12 },
  besidePin: { paddingLeft: 40 },
  disabled: { opacity: 0.5 },
  suggestions: { paddingBottom: 200 },
  suggestion: { padding: 16, borderBottomWidth: StyleSheet.hairlineWidth },
  description: { fontSize: 14 },
});

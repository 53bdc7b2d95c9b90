/*
 * Draws one checkbox row for each contact of a known kind and reports the new ticks when a row is
 * pressed. It keeps no state: the ticks come in as `selectedOptions`, `toggle` works out the next
 * list, and the parent has to pass that back in for the marks to change. `orderContacts` decides
 * which contacts appear and in which order.
 */
import { StyleSheet, View } from 'react-native';
import type { AdContact } from '@/api/endpoints/ItemAddInfo';
import Phone from '@/img/phone.svg';
import { CAction } from '@/ui/buttons/CAction';
import { SquareRadioIcon } from '@/ui/icons/SquareRadioIcon';
import { SquareUncheckedRadioIcon } from '@/ui/icons/SquareUncheckedRadioIcon';
import { RowSeparator } from '@/ui/rows/RowSeparator';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { orderContacts } from './contactOrder';
import Skype from './skype.svg';
import Viber from './viber.svg';
import WhatsApp from './whatsapp.svg';

/**
 * By contact type. Types without an entry here, such as 0 and 4, get the phone icon.
 */
const messengers: Record<string, typeof Skype | undefined> = { 1: Skype, 2: Viber, 3: WhatsApp };

type ContactListBoxProps = {
  /**
   * The keys are what is ticked and reported; a contact's type and value are only drawn.
   */
  options: Record<string, AdContact>;
  /** Keys of the contacts that the ad shows. */
  selectedOptions: string[];
  /**
   * Gets the whole new list, not just the key that was pressed.
   */
  selectValue: (keys: string[]) => void;
};

/** The seller's contacts, each to be shown on the ad or not. */
export function ContactListBox({ options, selectedOptions, selectValue }: ContactListBoxProps) {
  const { colors } = useAppTheme();
  // A new tick goes to the end: with 1 ticked, pressing 3 gives 1, 3, and pressing 1 then leaves
  // 3. Ticked keys that have no row here stay in the list.
  const toggle = (key: string) =>
    selectValue(
      selectedOptions.includes(key) ? selectedOptions.filter((other) => other !== key) : [...selectedOptions, key],
    );

  return orderContacts(options).map((key, index) => {
    const { type, value } = options[key];
    const Messenger = messengers[type];
    const isChosen = selectedOptions.includes(key);
    const Mark = isChosen ? SquareRadioIcon : SquareUncheckedRadioIcon;

    return (
      <View key={key}>
        {index > 0 && <RowSeparator />}
        <CAction
          accessibilityRole="checkbox"
          accessibilityLabel={value}
          aria-checked={isChosen}
          onPress={() => toggle(key)}
          style={styles.row}
        >
          {Messenger ? <Messenger width={24} height={24} /> : <Phone width={24} height={24} color={colors.text100} />}
          <TextWrapper color={isChosen ? 'action' : 'text'} style={styles.value}>
            {value}
          </TextWrapper>
          <Mark width={20} height={20} />
        </CAction>
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 18 },
  value: { flex: 1, fontSize: 17 },
});

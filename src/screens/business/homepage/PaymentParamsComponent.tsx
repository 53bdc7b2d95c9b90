import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ContainerElement } from '@/frames/ContainerElement';
import { useAppDispatch } from '@/store/hooks';
import { openPickerOverlay, type PickerValue } from '@/store/overlaySlice';
import { CAction } from '@/ui/buttons/CAction';
import { RightArrow } from '@/ui/icons/RightArrow';
import { TextWrapper } from '@/ui/text/TextWrapper';

type DurationData = {
  /** The durations to choose from, by label; `priceStr` has their prices. */
  data: Record<string, PickerValue>;
  priceStr: Record<PickerValue, string>;
};

type PaymentParamsComponentProps = {
  /** Rows of texts, by label. If there are durations, the first row shows the chosen one and the second its price. */
  data: Record<string, string>;
  durationData?: DurationData;
  defaultDuration?: PickerValue;
  onDurationChange?: (duration: PickerValue) => void;
};

/** The terms of a paid service. */
export function PaymentParamsComponent({
  data,
  durationData,
  defaultDuration,
  onDurationChange,
}: PaymentParamsComponentProps) {
  const dispatch = useAppDispatch();
  const terms = JSON.stringify([data, durationData, defaultDuration]);
  const [choice, setChoice] = useState({ terms, duration: defaultDuration });
  // New terms start with their own default duration.
  if (choice.terms !== terms) setChoice({ terms, duration: defaultDuration });
  const { duration } = choice;

  const chooseDuration = (title: string) =>
    dispatch(
      openPickerOverlay({
        title,
        options: durationData?.data,
        selectedValue: duration,
        multiSelect: false,
        icons: '',
        allowDeselect: false,
        selectFct: (chosen: PickerValue) => {
          setChoice({ terms, duration: chosen });
          onDurationChange?.(chosen);
        },
      }),
    );

  /** The texts of the first two rows: the chosen duration and its price. */
  const chosen = durationData &&
    duration !== undefined && [
      Object.keys(durationData.data).find((label) => durationData.data[label] === duration),
      durationData.priceStr[duration],
    ];

  return Object.entries(data).map(([label, value], position) => {
    const isChoice = !!chosen && position === 0;
    return (
      <ContainerElement key={label} borderBottom style={styles.row}>
        <TextWrapper color="light" style={styles.label}>
          {label}
        </TextWrapper>
        <CAction style={styles.value} onPress={isChoice ? () => chooseDuration(label) : undefined}>
          <TextWrapper color="text" style={styles.text}>
            {(chosen && chosen[position]) || value}
          </TextWrapper>
          {isChoice && <RightArrow size="small" type="down" />}
        </CAction>
      </ContainerElement>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginHorizontal: 16, padding: 12 },
  label: { flex: 1, fontSize: 16 },
  value: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: 16, textAlign: 'right' },
});

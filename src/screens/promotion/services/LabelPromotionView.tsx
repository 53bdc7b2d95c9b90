/*
 * Describes the label service and, if the ad can take a label, offers the labels as a radio group
 * below. A press goes through `choose`, which stores the id for marking the chosen label and
 * fading the others, then tells the parent through two callbacks. The chosen id lives here and
 * starts empty at each mount; no prop sets it from outside.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import type { ServiceOffer } from '@/api/endpoints/FullPaymentInfo';
import type { PostLabelData } from '@/api/endpoints/PostLabelData';
import { CAction } from '@/ui/buttons/CAction';
import { PostLabel } from '@/ui/PostLabel';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { PromotionInfo } from '../widgets/PromotionInfo';

const points = ['add_label_benefit_1', 'add_label_benefit_2'] as const;

type LabelPromotionViewProps = {
  title: string;
  /**
   * `labels` is keyed by the id that `onLabelSelect` reports. An entry without label data is
   * skipped, and without `labels` just the heading is drawn.
   */
  data?: ServiceOffer;
  canAddLabel: boolean;
  /** Called without an id when the label is deselected. */
  onLabelSelect: (id?: string) => void;
  onSelect: (label: PostLabelData) => void;
};

export function LabelPromotionView({ title, data, canAddLabel, onLabelSelect, onSelect }: LabelPromotionViewProps) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const [chosenId, setChosenId] = useState<string>();

  // A second press on the chosen label takes the choice back. With `a` chosen, pressing `b`
  // reports `b`, while pressing `a` reports undefined. `onSelect` gets the pressed label in both
  // cases, so the id, not the label, tells whether anything is chosen.
  const choose = (id: string, label: PostLabelData) => {
    const choice = id === chosenId ? undefined : id;
    setChosenId(choice);
    onLabelSelect(choice);
    onSelect(label);
  };

  return (
    <View>
      <PromotionInfo
        title={title}
        titleType="h-md"
        subTitle={t('add_label_description')}
        points={points.map((point) => t(point))}
        pointerColor="#B097FF"
      />
      {canAddLabel && (
        <View style={styles.choice}>
          <KText type="h-sm" style={{ color: colors.text100 }}>
            {t('choose_label')}
          </KText>
          {data?.labels && (
            <View accessibilityRole="radiogroup" style={styles.labels}>
              {Object.entries(data.labels).map(
                ([id, { label }]) =>
                  label && (
                    <CAction
                      key={id}
                      noFeedback
                      accessibilityRole="radio"
                      aria-checked={id === chosenId}
                      onPress={() => choose(id, label)}
                    >
                      <View style={[styles.label, !!chosenId && id !== chosenId && styles.faint]}>
                        <PostLabel data={label} type="promotion" />
                      </View>
                    </CAction>
                  ),
              )}
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * `faint` applies only once something is chosen; before that, all labels are at full strength.
 */
const styles = StyleSheet.create({
  choice: { gap: 8, marginTop: 32, marginBottom: 4 },
  labels: { flexDirection: 'row', flexWrap: 'wrap' },
  label: { borderWidth: 2, borderRadius: 8, borderColor: 'transparent' },
  faint: { opacity: 0.3 },
});

/*
 * Draws a picture above a centred title and description, with the status choosing the picture. It
 * serves both for the states of a placement and for a refusal, which comes without a status.
 */
import { StyleSheet, View } from 'react-native';
import { HomepagePlacementStatus } from '@/common/enums';
import { KText } from '@/ui/text/KText';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import {
  HomepagePlacementInReviewIcon,
  HomepagePlacementRejectedIcon,
  HomepagePlacementSuccessIcon,
  HomepagePlacementWarningIcon,
} from './placementDrawings';

/**
 * Partial, as a status without a picture of its own is allowed and gets the warning one.
 */
const drawings: Partial<Record<HomepagePlacementStatus, typeof HomepagePlacementWarningIcon>> = {
  [HomepagePlacementStatus.IN_REVIEW]: HomepagePlacementInReviewIcon,
  [HomepagePlacementStatus.REJECTED]: HomepagePlacementRejectedIcon,
  [HomepagePlacementStatus.PLACED]: HomepagePlacementSuccessIcon,
};

/**
 * A refusal passes just a title, which leaves the description empty.
 */
type InfoMessageProps = { title?: string; description?: string; status?: HomepagePlacementStatus };

/** The state of a business's place on the homepage. */
export function InfoMessage({ title, description, status }: InfoMessageProps) {
  const styles = useStyles(makeStyles);
  // The check of `status` comes first because undefined can't be used as a key of the table. Both
  // a missing status and an unlisted one end at the warning.
  const Drawing = (status && drawings[status]) || HomepagePlacementWarningIcon;

  return (
    <View style={styles.message}>
      <Drawing />
      <KText type="h-md" accessibilityRole="header" style={styles.title}>
        {title}
      </KText>
      <KText type="p-xs" style={styles.description}>
        {description}
      </KText>
    </View>
  );
}

const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    message: { alignItems: 'center', marginTop: 46, marginHorizontal: 22 },
    title: { marginTop: 42, color: colors.text100, textAlign: 'center' },
    description: { marginTop: 8, color: colors.text400, textAlign: 'center' },
  });

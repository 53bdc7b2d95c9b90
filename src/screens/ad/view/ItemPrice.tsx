/*
 * Shows the price, which a press unfolds into its conversions, and the labels below. One flag,
 * isExpanded, drives both the list of conversions and, through an effect, the turn of the arrow.
 * The conversions and labels are each optional, and the labels don't depend on the price.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { layoutAnimate } from '@/common/layoutAnimate';
import { CAction } from '@/ui/buttons/CAction';
import { PostLabel } from '@/ui/PostLabel';
import { RightArrow } from '@/ui/icons/RightArrow';
import { TextWrapper } from '@/ui/text/TextWrapper';

const SEPARATOR = '  ·  ';

/** The price, in other currencies on demand, and the ad's labels. */
export function ItemPrice({ item: { price, priceconv, labels } }: { item: Partial<ItemViewData> }) {
  const [isExpanded, setIsExpanded] = useState(false);
  // Runs from 0 when folded to 1 when unfolded. As a shared value it animates without rendering
  // the component again.
  const turn = useSharedValue(0);
  // Half way, 0.5 gives 90 degrees; at 1 the downward arrow points up.
  const arrowStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get() * 180}deg` }] }));
  // Reads an array or an object alike; missing labels become an empty list.
  const shownLabels = Object.values(labels ?? {});

  // Also runs after the first render, where the arrow is already at its target of 0 and doesn't
  // move.
  useEffect(() => {
    layoutAnimate();
    turn.set(withTiming(isExpanded ? 1 : 0, { duration: 200, easing: Easing.linear }));
  }, [isExpanded, turn]);

  // Without `priceconv` the line has no press handler and no arrow. An empty price hides the
  // conversions too.
  return (
    <>
      {!!price && (
        <CAction
          aria-expanded={priceconv && isExpanded}
          hitSlop={8}
          onPress={priceconv && (() => setIsExpanded(!isExpanded))}
          style={styles.line}
        >
          <TextWrapper color="text" style={styles.price}>
            {price}
          </TextWrapper>
          {priceconv && (
            <Animated.View style={[styles.arrow, arrowStyle]}>
              <RightArrow size="20" type="down" marginLeft={0} arrowStyle={styles.drawing} />
            </Animated.View>
          )}
        </CAction>
      )}
      {!!price && isExpanded && priceconv && (
        <TextWrapper color="light" style={styles.converted}>
          {priceconv.join(SEPARATOR)}
        </TextWrapper>
      )}
      {shownLabels.length > 0 && (
        <View style={styles.labels}>
          {shownLabels.map((label, index) => (
            <PostLabel key={index} data={label} />
          ))}
        </View>
      )}
    </>
  );
}

/**
 * "flex-start" keeps the pressable line as wide as its content instead of the whole row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', marginTop: 10 },
  price: { fontSize: 22, fontWeight: '800' },
  arrow: { width: 20, height: 20, marginLeft: 6 },
  drawing: { marginLeft: -10 },
  converted: { fontSize: 18, marginTop: 4 },
  labels: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
});

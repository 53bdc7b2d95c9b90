/*
 * Lays out the details of an ad in a fixed order, each part drawn if its data is there. The item
 * may be partial: `body` serves as the sign that the details have arrived, and until then a blank
 * of fixed height stands in for all of them, even if other fields are already known. Description
 * then handles the two shapes that a body can have.
 */
import { StyleSheet, View } from 'react-native';
import type { ItemViewData } from '@/api/endpoints/ItemViewData';
import { UserEmployerInfoComponent } from '@/screens/business/resume/UserEmployerInfoComponent';
import { UserResumeComponent } from '@/screens/business/resume/UserResumeComponent';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { AttributeList, GroupedAttributes } from './ItemAttributes';
import { CompatTable } from './CompatTable';
import { PoiList } from '../maps/PoiList';
import { ViewMoreText } from './ViewMoreText';

/** The ad's attributes, description and more; blank until `body` is loaded. */
export function ItemBody({ item }: { item: Partial<ItemViewData> }) {
  const { body, body_title: title, gattr, attr, compat, resume, employerInfo, poilist } = item;

  // `== null` matches null and undefined but not an empty string. An ad without a description
  // therefore counts as loaded and still shows its attributes.
  return (
    <View style={styles.block}>
      {body == null ? (
        <View style={styles.blank} />
      ) : (
        <>
          {gattr && <GroupedAttributes groups={gattr} />}
          {attr && <AttributeList attributes={attr} style={gattr ? styles.belowGroups : styles.attributes} />}
          {compat && <CompatTable {...compat} />}
          <Description body={body} title={title} />
          {resume && <UserResumeComponent inline data={resume} />}
          {employerInfo && <UserEmployerInfoComponent inline data={employerInfo} />}
          {poilist && <PoiList {...poilist} />}
        </>
      )}
    </View>
  );
}

/**
 * A text body comes with the optional title; an object body brings its own headings.
 */
function Description({ body, title }: { body: NonNullable<ItemViewData['body']>; title?: string }) {
  if (typeof body === 'string') {
    // Title and text are tested apart, so an empty body can still show its heading.
    return (
      <View style={styles.description}>
        {!!title && <Heading text={title} />}
        {!!body && (
          <ViewMoreText selectable style={styles.text}>
            {body}
          </ViewMoreText>
        )}
      </View>
    );
  }

  // Each key is a heading and its value the text below: { Tasks: 'x', Offer: 'y' } gives two
  // sections. `title` isn't used here, and the texts don't go through ViewMoreText.
  return (
    <View style={[styles.description, styles.sections]}>
      {Object.entries(body).map(([heading, text]) => (
        <View key={heading}>
          <Heading text={heading} />
          <TextWrapper selectable color="text" style={styles.text}>
            {text}
          </TextWrapper>
        </View>
      ))}
    </View>
  );
}

const Heading = ({ text }: { text: string }) => (
  <TextWrapper accessibilityRole="header" color="text" style={styles.heading}>
    {text}
  </TextWrapper>
);

/**
 * Attributes need a larger gap, 20 instead of 4, when groups stand above them.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: 16, paddingVertical: 12 },
  blank: { height: 300 },
  attributes: { marginTop: 4 },
  belowGroups: { marginTop: 20 },
  description: { marginTop: 16 },
  sections: { gap: 30 },
  heading: { fontSize: 18, fontWeight: '800', marginBottom: 8 },
  text: { fontSize: 16, lineHeight: 25 },
});

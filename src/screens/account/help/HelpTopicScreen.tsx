/*
 * Loads the help page whose `id` is in the route and draws its title, with the body below it. The
 * body is passed on as raw markup, which `HelpBodyComponent` reads.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGetTopicQuery } from '@/api/endpoints/help';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useRouteParams } from '@/routing/useRouteParams';
import { HelpBodyComponent } from './HelpBodyComponent';

export default function HelpTopicScreen() {
  // There is no fallback for missing parameters: the screen has to be opened with an `id`.
  const { id } = useRouteParams<'HelpTopicScreen'>();
  const request = useGetTopicQuery({ id });

  useEffect(() => layoutAnimate(), [request.data]);

  return (
    <RequestPage request={request}>
      {({ title, body }) => (
        <NavBarScrollView title={title}>
          <View style={styles.body}>
            <HelpBodyComponent body={body} />
          </View>
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

const styles = StyleSheet.create({ body: { padding: 16, paddingBottom: 52 } });

/*
 * Loads the index of the help pages and lists it as titled blocks, whose rows each open one page.
 * The index maps a title to its list of topics; entries whose title starts with an underscore are
 * left out.
 */
import { useEffect } from 'react';
import { useGetHelpIndexQuery } from '@/api/endpoints/help';
import { layoutAnimate } from '@/common/layoutAnimate';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useOpenRoute } from '@/routing/openRoute';
import { ActionRow } from '@/ui/rows/ActionRow';
import { SectionBlock } from '@/ui/rows/SectionBlock';

/** The help pages, by topic. */
export default function HelpIndexScreen() {
  const openRoute = useOpenRoute();
  const request = useGetHelpIndexQuery();

  // Runs again when the data changes, so the list that replaces the loading state is covered too,
  // not just the first render.
  useEffect(() => layoutAnimate(), [request.data]);

  // The topic's title travels with its id, so the next screen has it before its own request is
  // answered.
  return (
    <RequestPage request={request}>
      {(index) => (
        <NavBarScrollView>
          {Object.entries(index)
            .filter(([title]) => !title.startsWith('_'))
            .map(([title, topics]) => (
              <SectionBlock key={title} title={title}>
                {topics.map((topic, i) => (
                  <ActionRow
                    key={topic.id}
                    label={topic.title}
                    lastRow={i === topics.length - 1}
                    onPress={() => openRoute('HelpTopicScreen', { id: topic.id, navigationTitle: topic.title })}
                  />
                ))}
              </SectionBlock>
            ))}
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

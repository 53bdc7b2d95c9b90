/*
 * Draws a list of choices and reports the id of the pressed row through `onChoose`. It knows
 * nothing about the posting steps, so the screens for types and sub types share it and decide
 * themselves what follows.
 */
import { useEffect } from 'react';
import type { Id } from '@/api/replies';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { useTabBar } from '@/frames/useTabBar';
import { ListMenuElement } from '@/ui/rows/ListMenuElement';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { useAppTheme } from '@/ui/theme/useAppTheme';

type KindListProps = { kinds: { id: Id; title: string; icon?: string }[]; onChoose: (id: Id) => void };

/** A choice before the form; a press on a row opens the next screen. */
export function KindList({ kinds, onChoose }: KindListProps) {
  const { colors } = useAppTheme();
  const { showTabBar } = useTabBar();

  // Asks for the tab bar when the list mounts, whatever screen was open before.
  useEffect(() => showTabBar(), [showTabBar]);

  return (
    <NavBarScrollView backgroundColor={colors.bgSecondary}>
      <SectionBlock noPadding>
        {kinds.map(({ id, title, icon }) => (
          <ListMenuElement key={id} title={title} img={icon} onPress={() => onChoose(id)} />
        ))}
      </SectionBlock>
    </NavBarScrollView>
  );
}

/*
 * Turns one section of the server's definition into rows. The attributes are first filtered by the
 * ad's type, its status and whether it is edited, then matched with their row components.
 */
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { useAdFormState } from './AdFormContext';
import { sectionOf } from './attributes';
import { shownAttributes } from './formLayout';
import { rowOf } from './rowTable';

/** A section of the form with its title; draws nothing if all its rows are hidden. */
export function FormSection({ info, sectionKey }: { info: ItemAddInfo; sectionKey: string }) {
  const { type, editId } = useAdFormState(({ step }) => step);
  // Selected by itself, so that typing in other fields doesn't redraw the whole section.
  const status = useAdFormState(({ values }) => values.status);
  const section = sectionOf(info, sectionKey);
  // Attributes without a row component are dropped here, before `lastRow` is worked out, so the
  // mark falls on a row that is really drawn.
  const rows = shownAttributes(section, { info, type, isEdit: !!editId, status }).flatMap((attribute) => {
    const Row = rowOf(attribute);
    return Row ? [{ attribute, Row }] : [];
  });
  if (!rows.length) return null;

  return (
    <SectionBlock title={info._sectionTitles?.[sectionKey]} description={info._sectionDescriptions?.[sectionKey]}>
      {rows.map(({ attribute, Row }, index) => (
        <Row key={attribute.name} attribute={attribute} section={section} lastRow={index === rows.length - 1} />
      ))}
    </SectionBlock>
  );
}

/*
 * Lets people walk the category tree in a bottom sheet and hands their choice to the `selectValue`
 * given on opening. Opening turns the current category into breadcrumbs in the store, and the rows
 * are worked out from those on each render. A tap marks a row and, if it has children, moves the
 * breadcrumbs to it; only the apply button reports the choice. The breadcrumbs outlast the sheet
 * in the store, so each opening sets or clears them anew.
 */
import type { BottomSheetScrollViewMethods } from '@gorhom/bottom-sheet';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useGetAppInitQuery } from '@/api/endpoints/app';
import { clearCategoryBreadcrumbs, setCategoryBreadcrumbs } from '@/store/appSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { RequestContent } from '@/frames/RequestContent';
import { KBottomSheet } from '@/ui/sheets/KBottomSheet';
import { buildBreadcrumbPath, getCategoryValueById, hasChildren } from '@/store/categoryTree';
import type { KBottomSheetHandle } from '@/ui/sheets/KBottomSheetHandle';
import { KBottomSheetScrollView } from '@/ui/sheets/KBottomSheetScrollView';
import { KButton } from '@/ui/buttons/KButton';
import { KText } from '@/ui/text/KText';
import type { SheetHandle } from '@/ui/sheets/sheetRefs';
import type { Theme } from '@/ui/theme/theme';
import { useStyles } from '@/ui/theme/useStyles';
import { CategoryTreeRow } from './CategoryTreeRow';
import {
  ALL_CATEGORIES,
  type CategoryEntry,
  type CategorySheetOpenArgs,
  getBreadcrumbs,
  getCurrentDisplayItems,
} from './categoryEntries';

export type CategorySheetHandle = SheetHandle<[args: CategorySheetOpenArgs]>;

/** In ms: by then the sheet is open and its rows are drawn. */
const SCROLL_DELAY = 1000;
/**
 * The scroll position is calculated from this, not measured, so a change to the row's padding or
 * font size calls for a look here.
 */
const ROW_HEIGHT = 60;
/**
 * How far below the top of the list the target row should land, so that some of the rows before it
 * stay in view.
 */
const ROOM_ABOVE = 370;

/** The category tree in one sheet: the path to the current category, with its children below. */
export function CategoryBottomSheet({ ref }: { ref: Ref<CategorySheetHandle> }) {
  const { t } = useTranslation();
  const styles = useStyles(makeStyles);
  const dispatch = useAppDispatch();
  const breadcrumbs = useAppSelector(({ app }) => app.categoryBreadcrumbs);
  const request = useGetAppInitQuery({});
  const sheet = useRef<KBottomSheetHandle>(null);
  const scrollView = useRef<BottomSheetScrollViewMethods>(null);
  // Belongs to the latest opening and stays after closing, until the next `open` replaces it.
  const [args, setArgs] = useState<CategorySheetOpenArgs>();
  const [selected, setSelected] = useState<{ title: string; id: number }>();
  /** The category to scroll to once the sheet is open. */
  const [target, setTarget] = useState<number>();

  const { categories } = request.data ?? {};
  const tree = categories ?? {};
  // An empty list counts as no limit; passed on as it is, it would hide every category.
  const allowed = args?.allowedCategoryIds?.length ? args.allowedCategoryIds : undefined;
  const entries = getCurrentDisplayItems(tree, breadcrumbs, { allowed, allTitle: t('all_categories') });

  // As an effect event this sees the rows of the latest render when the timer fires. `entries` is
  // a new array on each render, so having it as a dependency would keep restarting the timer.
  const scrollToTarget = useEffectEvent(() => {
    const index = entries.findIndex(({ id }) => id === target);
    // Row 10 scrolls to 60 * 10 - 370 = 230. Up to row 6 the result is below zero, so the list
    // stays at the top. A target that isn't listed gives -1 and no scroll, but is still cleared.
    if (index >= 0) scrollView.current?.scrollTo({ y: Math.max(0, ROW_HEIGHT * index - ROOM_ABOVE), animated: true });
    setTarget(undefined);
  });
  useEffect(() => {
    if (target === undefined) return;
    const timer = setTimeout(() => scrollToTarget(), SCROLL_DELAY);
    // A new target, a tap, a dismissal or an unmount stops the pending scroll.
    return () => clearTimeout(timer);
  }, [target]);

  const open = (next: CategorySheetOpenArgs) => {
    const { c } = next.filterValues ?? {};
    // `c` is either a stored choice, with its title and id, or a bare id to look up in the tree.
    // If the lookup gives nothing, the id becomes 0, which stands for no category.
    const [title, stored] = (Array.isArray(c) ? c : getCategoryValueById(tree, Number(c))) ?? ['', 0];
    // -1 means all categories.
    const id = Math.max(0, Number(stored));
    setArgs(next);
    // Without a category no row is marked, the apply button is disabled and there is nothing to
    // scroll to.
    setSelected(id ? { title, id } : undefined);
    setTarget(id || undefined);
    // For a category without children the breadcrumbs point at its parent, so the sheet opens
    // among its siblings.
    dispatch(id ? setCategoryBreadcrumbs(getBreadcrumbs(tree, id)) : clearCategoryBreadcrumbs());
    // The list may still be scrolled from the last opening; the delayed scroll to the target then
    // starts from the top.
    scrollView.current?.scrollTo({ y: 0, animated: false });
    sheet.current?.present();
  };

  const close = () => sheet.current?.dismiss();

  // Without a dependency list the handle is renewed after each render, so `open` looks the
  // category up in the loaded tree and not in the empty one of the first render.
  useImperativeHandle(ref, () => ({ open, close }));

  const onSelectCategory = ({ title, id }: CategoryEntry) => {
    setSelected({ title, id });
    // Once people tap a row, a scroll that is still waiting would move the list under their
    // finger.
    setTarget(undefined);
    // A category without children leaves the breadcrumbs alone: the same rows stay and only the
    // mark moves. For one with children the path stops before the category itself, which
    // `currentCategoryId` names.
    if (id === ALL_CATEGORIES) dispatch(clearCategoryBreadcrumbs());
    else if (hasChildren(tree, id))
      dispatch(
        setCategoryBreadcrumbs({ currentPath: buildBreadcrumbPath(tree, id).slice(0, -1), currentCategoryId: id }),
      );
  };

  const apply = () => {
    if (!selected) return;
    // On the top level the path is empty and the choice has just a title and an id; otherwise the
    // title of the path's last step goes along as a third part.
    const parent = breadcrumbs.currentPath.at(-1);
    args?.selectValue(parent ? [selected.title, selected.id, parent.title] : [selected.title, selected.id]);
    close();
  };

  return (
    <KBottomSheet
      ref={sheet}
      name="categoryBottomSheet"
      snapPoints={['90%']}
      enableDynamicSizing={false}
      onDismiss={() => setTarget(undefined)}
    >
      <KText type="h-xl" accessibilityRole="header" style={styles.title}>
        {t('categories')}
      </KText>
      <RequestContent request={{ ...request, data: categories }}>
        {() => (
          <KBottomSheetScrollView ref={scrollView} showsVerticalScrollIndicator={false} style={styles.list}>
            {entries.map((entry, i) => (
              <CategoryTreeRow
                key={`${entry.id} ${i}`}
                entry={entry}
                hasIcon={breadcrumbs.currentCategoryId === null}
                isSelected={entry.id === selected?.id}
                onPress={() => onSelectCategory(entry)}
              />
            ))}
          </KBottomSheetScrollView>
        )}
      </RequestContent>
      <KButton type="primary" title={t('apply')} isDisabled={!selected?.id} onPress={apply} style={styles.apply} />
    </KBottomSheet>
  );
}

/**
 * The sheet has a fixed height of 90%, and the list takes what the title and the button leave of
 * it.
 */
const makeStyles = ({ colors }: Theme) =>
  StyleSheet.create({
    title: { color: colors.text100, marginTop: 20, marginHorizontal: 20, marginBottom: 10 },
    list: { flex: 1 },
    apply: { marginTop: 12, marginHorizontal: 20, marginBottom: 40 },
  });

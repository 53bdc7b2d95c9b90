/*
 * Shows a business's main facts and, below them, sections of links, both laid out by the server.
 * The answer's info object becomes plain rows, while its other keys become section titles. Each
 * link carries a key that open translates into a screen.
 */
import { useTranslation } from 'react-i18next';
import { useGetBusinessInfoQuery } from '@/api/endpoints/business';
import { NavBarScrollView } from '@/frames/NavBarScrollView';
import { RequestPage } from '@/frames/RequestPage';
import { useOpenRoute } from '@/routing/openRoute';
import { ActionRow } from '@/ui/rows/ActionRow';
import { OptionRow } from '@/ui/rows/OptionRow';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { useAppTheme } from '@/ui/theme/useAppTheme';

/** The overview of a business, with links to its statistics, bundles and settings. */
export default function UserBusinessScreen() {
  const { i18n } = useTranslation();
  const { colors } = useAppTheme();
  const openRoute = useOpenRoute();
  // The language is the argument, so each language has its own cache entry. The option fetches
  // anew on every mount, even if an entry is already cached.
  const request = useGetBusinessInfoQuery(i18n.language, { refetchOnMountOrArgChange: true });

  // The row's label becomes the title of the settings and homepage screens; the other two are
  // opened without params. A key that isn't listed here does nothing.
  const open = (key: string, navigationTitle: string) => {
    if (key === 'stats') openRoute('UserBusinessStatsScreen');
    if (key === 'bundles') openRoute('MyBundlesListScreen');
    if (key === 'settings') openRoute('UserBusinessSettingsScreen', { navigationTitle });
    if (key === 'homepage') openRoute('UserBusinessHomepageScreen', { navigationTitle });
  };

  // Taking info out first keeps it from being drawn as a section of links. In the sections, an
  // entry maps the label to show to the key for open, so { Statistics: 'stats' } gives a row
  // "Statistics" that opens the statistics. Labels serve as React keys, being unique within an
  // object.
  return (
    <RequestPage request={request} keepsContent={false} showNavbarHeader={false}>
      {({ info, ...sections }) => (
        <NavBarScrollView backgroundColor={colors.bgSecondary}>
          {info && (
            <SectionBlock>
              {Object.entries(info).map(([label, value], position, { length }) => (
                <OptionRow key={label} label={label} textValue={String(value)} lastRow={position === length - 1} />
              ))}
            </SectionBlock>
          )}
          {Object.entries(sections).map(([title, rows]) => (
            // Titles of one or two characters aren't shown: they only tell sections apart.
            <SectionBlock key={title} title={title.length > 2 ? title : undefined}>
              {Object.entries(rows).map(([label, key], position, { length }) => (
                <ActionRow
                  key={label}
                  label={label}
                  lastRow={position === length - 1}
                  onPress={() => open(key, label)}
                />
              ))}
            </SectionBlock>
          ))}
        </NavBarScrollView>
      )}
    </RequestPage>
  );
}

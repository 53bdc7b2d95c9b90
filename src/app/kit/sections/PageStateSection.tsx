/*
 * Shows the states a page can be in (loading, failed, empty, informing, updating) one below
 * another, followed by a spinner, bells and a list box. Each state stands in a bordered box of
 * fixed height, since such elements usually get a whole screen. Two of the samples are live:
 * retrying the failed request raises a counter, and choosing in the list box moves its selection.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { EmptyElement } from '@/frames/EmptyElement';
import { FailedRequestElement } from '@/frames/FailedRequestElement';
import { InfoMessageView } from '@/frames/InfoMessageView';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { ListBox } from '@/frames/listBox/ListBox';
import { Loading } from '@/frames/Loading';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { NotificationBell } from '@/frames/header/NotificationBell';
import { Page } from '@/frames/Page';
import Warning from '@/img/alert_warn.svg';
import UserBlock from '@/img/userblock.svg';
import { KText } from '@/ui/text/KText';
import { useAppTheme } from '@/ui/theme/useAppTheme';

export default function PageStateSection() {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const [tries, setTries] = useState(0);
  // Starts at 2, the value of the second title. The sub-element is likewise at index 1 of its
  // array, which is the second place.
  const [chosen, setChosen] = useState<unknown>(2);
  // These become the keys of the list box's options, with values 1, 2 and 3. Two equal
  // translations would collapse into one option that keeps the later value. Only values 1 and 2
  // have an icon, so the third option shows the case without one.
  const titles = [t('add_funds_and_continue'), t('activate_item'), t('all')];

  // The keys serve twice: React needs them on the elements, and the loop below reads `state.key`
  // for the box around each. An element added without a key would leave its box without one too.
  const states = [
    <Page key="loading" type="loading" color="content" />,
    <FailedRequestElement key="failed" tryAgain={() => setTries(tries + 1)} />,
    <EmptyElement
      key="empty"
      icon={<Warning />}
      title={t('no_notifications')}
      description={t('enable_notifications_info')}
    />,
    <InfoMessageView key="info" icon="success" message="First line<br/>Second line" />,
    <NoItemsInfoElement key="notice" icon={UserBlock} title={t('no_notifications')} body={t('access_restricted')} />,
    <View key="updating" style={{ flex: 1 }}>
      <Loading updating />
    </View>,
  ];

  return (
    <View style={{ gap: 16 }}>
      <KText type="p-sm" style={{ color: colors.text300 }}>
        Tries: {tries}
      </KText>
      {states.map((state) => (
        <View key={state.key} style={{ height: 460, borderWidth: 1, borderColor: colors.border100 }}>
          {state}
        </View>
      ))}
      <KActivityIndicator />
      <View style={{ flexDirection: 'row', gap: 32 }}>
        {[0, 7, 100].map((count) => (
          <NotificationBell key={count} count={count} />
        ))}
      </View>
      <ListBox
        options={Object.fromEntries(titles.map((title, i) => [title, i + 1]))}
        icons={{ 1: '#f00', 2: '#0c0' }}
        info={[t('account_verify_info')]}
        subElements={[undefined, <KText key="sub">Under the chosen one</KText>]}
        selectedOption={chosen as number}
        selectValue={setChosen}
      />
    </View>
  );
}

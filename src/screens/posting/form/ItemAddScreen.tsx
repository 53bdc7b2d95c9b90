/*
 * Builds the page on which an ad is written. The screen creates one form object from the route's
 * params, loads the definition through `useFormRequest` and shares the form by `AdFormContext`, so
 * that rows and buttons work on the same state. Once the definition is there, `FormPage` draws the
 * notices, the sections, the owner's data and the buttons. The effects tied to the form start with
 * the page and are cleaned up with it.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, StyleSheet, View } from 'react-native';
import type { ItemAddInfo } from '@/api/endpoints/ItemAddInfo';
import { refusalOf } from '@/api/refusalOf';
import { BackButton } from '@/frames/header/BackButton';
import { ContainerElement } from '@/frames/ContainerElement';
import { KActivityIndicator } from '@/frames/KActivityIndicator';
import { NavBarKeyboardAwareScrollView } from '@/frames/NavBarKeyboardAwareScrollView';
import { NoItemsInfoElement } from '@/frames/NoItemsInfoElement';
import { RequestPage } from '@/frames/RequestPage';
import Warning from '@/img/alert_warn.svg';
import { useRouteParams } from '@/routing/useRouteParams';
import { LocationSelectorBottomSheet } from '@/screens/ad/places/LocationSelectorBottomSheet';
import { UserEmployerInfoComponent } from '@/screens/business/resume/UserEmployerInfoComponent';
import { UserResumeComponent } from '@/screens/business/resume/UserResumeComponent';
import { useAppSelector } from '@/store/hooks';
import { SectionBlock } from '@/ui/rows/SectionBlock';
import { TextWrapper } from '@/ui/text/TextWrapper';
import { useAppTheme } from '@/ui/theme/useAppTheme';
import { askToDeleteDraft } from '../askToDeleteDraft';
import { PostingRules } from '../PostingRules';
import { YellowBoxElement } from '@/ui/notices/YellowBoxElement';
import { dropDraft, isNewAdBegun } from './adDraft';
import { useMadeAd } from '../ending/useMadeAd';
import { AdFormContext, useAdForm, useAdFormState } from './AdFormContext';
import { isEmpty } from './attributes';
import { ListSearchBottomSheet } from './choices/ListSearchBottomSheet';
import { useLatestContacts } from './contacts/useLatestContacts';
import { createAdForm } from './createAdForm';
import { FormButtons } from './FormButtons';
import { sectionKeysOf } from './formLayout';
import { FormSection } from './FormSection';
import { openDefinition } from './openDefinition';
import { ownerOf } from './ownerOf';
import { PlacementTerms } from './PlacementTerms';
import { useFormRequest } from './useFormRequest';
import { useKeepDraft } from './useKeepDraft';
import { useReloadOwner } from './useReloadOwner';
import { watchEngine } from './vehicle/watchEngine';

/** The form of a new ad, or of one that is being edited, as the server defines it. */
export default function ItemAddScreen() {
  // `data` and `draft` are taken out, and all other params make up the `step` that the form starts
  // with.
  const { data, draft, ...step } = useRouteParams<'ItemAddScreen'>();
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Only an exact 0 asks for the rules. A user without this value goes straight to the form.
  const needsRules = useAppSelector(({ user }) => user.rules_accepted === 0);
  // The initializer runs once per opened page, so the form keeps its identity, and what was typed,
  // through all redraws. Params that change later don't reach it from here.
  const [form] = useState(() => {
    const created = createAdForm(step);
    // A replaced ad has to be loaded first.
    if (data && !draft && !step.editId && isEmpty(data.pp)) openDefinition(created, data);
    return created;
  });
  const request = useFormRequest(form);
  useKeepDraft(form);
  // Whatever `watchEngine` returns is React's cleanup for this effect, so the arrow has to keep
  // returning it.
  useEffect(() => watchEngine(form), [form]);
  // `dropAll` is returned, not called: it runs when the page is closed. With parentheses it would
  // run as soon as the page opens.
  useEffect(() => form.dropAll, [form]);
  // Here `open` is called at once, and its result serves as the cleanup.
  useEffect(() => form.photoTasks.open(), [form]);

  // Meanwhile, the form keeps loading.
  if (needsRules) return <PostingRules onCancel={() => navigation.goBack()} />;

  // The provider encloses `RequestPage`, so `FormPage` finds the form through the context. The
  // hooks above run outside it and get the form as an argument. A `fail` that isn't zero says that
  // the ad doesn't exist, before any other refusal is looked for.
  return (
    <AdFormContext value={form}>
      <RequestPage
        request={request}
        loading={
          <View style={styles.loading}>
            <KActivityIndicator />
          </View>
        }
        noticeOf={(info) =>
          Number(info.fail) ? <NoItemsInfoElement icon={Warning} title={t('ad_does_not_exist')} /> : refusalOf(info)
        }
      >
        {(info) => <FormPage info={info} />}
      </RequestPage>
    </AdFormContext>
  );
}

/**
 * A component of its own, because its hooks need the context and should start only when `info` has
 * been loaded.
 */
function FormPage({ info }: { info: ItemAddInfo }) {
  const { t } = useTranslation();
  const { colors } = useAppTheme();
  const navigation = useNavigation();
  const form = useAdForm();
  const readOwner = useReloadOwner(form);
  const type = useAdFormState(({ step }) => step.type);
  // Turns true as soon as the form has a `dp`, which gives the page its title for editing.
  const isStored = useAdFormState(({ dp }) => !!dp);
  // `useMadeAd` takes this as the form's id. `showOutcome` deletes the draft on the phone only if
  // it has the same id.
  const id = useAdFormState((state) => state.id);
  const { categoryChangeNote, page_message: message, paid_info: terms } = info;
  const { employerInfo, resume } = ownerOf(info);

  // The preview calls this hook too. Here it covers people who come back as far as the form after
  // posting.
  useMadeAd(id);
  useLatestContacts(form);

  const goBack = () => {
    // Read at the press, not while drawing, so it sees the stack as it is then. With the pay page
    // in the stack, people go back without a question and the draft is kept.
    const isToBePaid = navigation.getState()?.routes.some(({ name }) => name === 'ItemAddPayScreen');
    if (isToBePaid || !isNewAdBegun(form)) return navigation.goBack();
    // Deleting and leaving both wait for this callback. Until it is called, the form stays open
    // with its draft.
    askToDeleteDraft(() => {
      dropDraft(form);
      navigation.goBack();
    });
  };

  // If the owner has both employer data and a resume, only the employer data is drawn. The two
  // sheets stand beside the scroll view, not in it, so they don't scroll with the rows.
  return (
    <>
      <NavBarKeyboardAwareScrollView
        title={isStored ? t('edit') : undefined}
        backgroundColor={colors.bgSecondary}
        leftHeaderComponent={<BackButton onPress={goBack} />}
        extraScrollHeight={Platform.OS === 'android' ? 80 : 60}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.form}
      >
        {!!categoryChangeNote && <YellowBoxElement message={categoryChangeNote} />}
        {!!message && (
          <SectionBlock noPadding>
            <ContainerElement background="highlight" borderBottom style={styles.message}>
              <TextWrapper color="text" style={styles.messageText}>
                {message}
              </TextWrapper>
            </ContainerElement>
          </SectionBlock>
        )}
        {terms && <PlacementTerms terms={terms} />}
        {sectionKeysOf(info, type).map((key) => (
          <FormSection key={key} info={info} sectionKey={key} />
        ))}
        {employerInfo ? (
          <UserEmployerInfoComponent editable data={employerInfo} updateFct={readOwner} />
        ) : (
          resume && <UserResumeComponent editable data={resume} updateFct={readOwner} />
        )}
        <FormButtons />
      </NavBarKeyboardAwareScrollView>
      <LocationSelectorBottomSheet />
      <ListSearchBottomSheet />
    </>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  form: { paddingBottom: 16 },
  message: { padding: 16 },
  messageText: { fontSize: 15 },
});

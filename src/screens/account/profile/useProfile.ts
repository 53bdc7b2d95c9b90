/*
 * Loads the profile, keeps unsaved edits across reloads and saves them together with a newly
 * picked photo. Each new reply is merged into the values during render, with the previous settings
 * as the base that shows what was edited. Saving first waits for photos in preparation, then
 * builds the form, updates the stored user and leaves the screen. The caller gets a request object
 * for the loading page, the values with their setter, and the photo's state.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { readErrors } from '@/api/readErrors';
import { refusalOf } from '@/api/refusalOf';
import type { ServerReply } from '@/api/replies';
import type { UserSettingsData } from '@/api/endpoints/UserSettingsData';
import { useLazyGetSettingsQuery, useSaveSettingsMutation } from '@/api/endpoints/user';
import { layoutAnimate } from '@/common/layoutAnimate';
import { useImagePicker } from '@/forms/pictures/useImagePicker';
import { useReloadOnReturn } from '@/frames/useReloadOnReturn';
import { filePart } from '@/platform/filePart';
import { whenInFront } from '@/routing/whenInFront';
import { useWhenFocused } from '@/routing/useWhenFocused';
import { useAppDispatch } from '@/store/hooks';
import { setUserData } from '@/store/userSlice';
import { withLoadingVeil } from '@/store/withLoadingVeil';
import { getProfileBody, getProfileValues, keepEdits, type ProfileValues, rowsOf } from './profileRules';

/** A photo from the library keeps its size. */
const limits = { width: Infinity, height: Infinity, quality: 0.9, camera: { width: 640, height: 640, quality: 0.8 } };

/** The profile from the server, and the edits that aren't saved yet. */
export function useProfile() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const [ask, reply] = useLazyGetSettingsQuery();
  // `isQuiet` is split off because it isn't part of the request for the page; it tells `keepEdits`
  // below that a change came from elsewhere.
  const { data, isQuiet, ...request } = useReloadOnReturn({ ...reply, refetch: () => ask({}) });
  const [saveSettings] = useSaveSettingsMutation();
  // The settings that the current values are based on. They lag behind `data` until the merge
  // below has run.
  const [held, setHeld] = useState<UserSettingsData>();
  const [values, setValues] = useState<ProfileValues>({});
  const [photo, setPhoto] = useState<string>();
  const [isReloading, setIsReloading] = useState(false);
  // A ref and not state: `save` reads it after waiting for photos, when the state captured by its
  // render could still be the old one.
  const latestPhoto = useRef<{ pick: number; uri?: string }>({ pick: 0 });
  const { choosePicture, pending, waitForPhotos } = useImagePicker((_, uri, pick) => {
    // A photo may arrive after people have chosen another one.
    if (pick < latestPhoto.current.pick) return;
    latestPhoto.current = { pick, uri };
    setPhoto(uri);
  }, limits);

  // Runs during render, so the new settings are never shown with old values. Setting `held` makes
  // the condition false on the next pass; without that, rendering would loop. On the first load
  // `held` is undefined, the base is empty and the server's values are taken as they are.
  if (data && data !== held) {
    setHeld(data);
    setValues(keepEdits(values, held ? getProfileValues(held) : {}, getProfileValues(data), isQuiet));
  }

  const title = held?.screen_title;
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const refresh = () => ask({}).then(() => layoutAnimate());
  useWhenFocused(() => void refresh());

  // The photo is read here, after the wait in `save`. If none was picked, the form has no `avatar`
  // field from this step.
  const getBody = async (settings: UserSettingsData) => {
    const body = getProfileBody(settings, values);
    const { uri } = latestPhoto.current;
    if (uri) body.append('avatar', await filePart(uri, 'image/jpeg'));
    return body;
  };

  /** Stores the reply's picture and the typed name, even a refused one: the next `getUserMe` corrects that. */
  const updateUser = ({ avatar }: ServerReply) =>
    dispatch(
      setUserData({
        ...(typeof avatar === 'string' && { avatar }),
        ...(typeof values.name === 'string' && { name: values.name }),
      }),
    );

  const save = async () => {
    // Stops if no settings have loaded or if the wait for the photos reports that saving can't go
    // on.
    if (!held || !(await waitForPhotos())) return;
    const send = async () => {
      const result = await saveSettings({ body: await getBody(held) });
      if (result.data) updateUser(result.data);
      return result;
    };
    // The first error with a text is shown, its body before its title; if there is none,
    // `refusalOf` supplies the message.
    const reply = await withLoadingVeil(send, {
      errorOf: (answer) => readErrors(answer.errors).map(({ title, body }) => body || title)[0] ?? refusalOf(answer),
    });
    // The screen is left only after a successful reply, so a refused save keeps the edits in view.
    if (reply) whenInFront(navigation, navigation.goBack);
  };

  return {
    request: {
      ...request,
      data: isReloading ? undefined : held,
      isFetching: isReloading || request.isFetching,
      refetch: refresh,
    },
    values,
    // Builds on the latest values, so two edits before the next render don't overwrite each other.
    setValue: (name: string, value: unknown) => setValues((current) => ({ ...current, [name]: value })),
    avatar: photo ?? rowsOf(held?.avatar)[0]?.avatarUrl,
    isAvatarComing: pending.length > 0,
    chooseAvatar: () => choosePicture('avatar'),
    /** Shows the loading page until the server has answered. */
    reload: async () => {
      // The page is handed no data while this is set, but `held` and the edits stay, so the reply
      // can still be merged with them.
      setIsReloading(true);
      await refresh();
      setIsReloading(false);
    },
    save,
  };
}

export type Profile = ReturnType<typeof useProfile>;

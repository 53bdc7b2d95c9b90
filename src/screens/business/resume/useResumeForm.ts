import { useNavigation } from '@react-navigation/native';
import { useFormSave } from '@/forms/useFormSave';
import { useRouteParams } from '@/routing/useRouteParams';

/** Saves a part of the resume, then lets the previous screen reload it. */
export function useResumeForm(post: Parameters<typeof useFormSave>[0]['post']) {
  const { updateFct } = useRouteParams<'UserResumePersonalInfoEditScreen'>();
  const navigation = useNavigation();

  return useFormSave({ post, onSaved: () => navigation.goBack(), onEnded: updateFct });
}

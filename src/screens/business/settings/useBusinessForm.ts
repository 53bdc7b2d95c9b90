import { useNavigation } from '@react-navigation/native';
import { getFormData } from '@/common/formData';
import { useFormSave } from '@/forms/useFormSave';

type FormSave = Parameters<typeof useFormSave>[0];
type Encoding = NonNullable<Parameters<typeof getFormData>[1]>['encoding'];

/** Saves one of the business page's forms and goes back to the menu, which then reloads. */
export function useBusinessForm(
  post: FormSave['post'],
  encoding: Encoding,
  { errorTexts }: Pick<FormSave, 'errorTexts'> = {},
) {
  const navigation = useNavigation();
  return useFormSave({
    post,
    getBody: (values) => getFormData(values, { encoding }),
    onSaved: () => navigation.goBack(),
    errorTexts,
  });
}

import { act, renderHook } from '@testing-library/react';
import type { FormSchema } from '@/api/endpoints/FormSchema';
import { useFormState } from './useFormState';

const schema = (text: string): FormSchema => ({
  _sectionOrder: ['_hidden', 'main', 'list'],
  _hidden: { a: { name: 'secret', type: 'text', value: 'x' } },
  main: {
    a: { name: 'title', type: 'text', value: text },
    b: { name: 'note', type: 'textarea', value: '' },
    c: { name: 'news', type: 'checkbox', value: 0 },
    d: { name: 'city', type: 'dropdown', value: null },
    e: { name: 'logo', type: 'asset_logo', value: 'https://kelvo.example/1.jpg' },
    f: { name: 'street', type: 'address', value: [0, 'Main Street, Central', '12'] },
    g: null,
  },
  list: [{ name: 'one', type: 'text', value: '1' }],
});

function open(isOlder: boolean) {
  const heard: object[] = [];
  const setValues = (values: object) => void heard.push(values);
  const view = renderHook(
    (data?: FormSchema) => useFormState({ data, setValues, useLegacyApiForMap: true }, { isOlder }),
    {
      initialProps: schema('One'),
    },
  );
  return { heard, ...view };
}

const start = {
  title: 'One',
  note: '',
  news: 0,
  __asset__logo: 1,
  logo: 'https://kelvo.example/1.jpg',
  street: 'Main Street 12, Central',
};

test('the screen hears the values at the start and after each change; only another description starts them over', () => {
  const { heard, result, rerender } = open(false);
  expect(heard).toEqual([{}, start]);

  // A password manager fills two rows before the form is drawn again.
  act(() => {
    result.current.setFormValues('title', ' Two ');
    result.current.setFormValues('note', 'Hello');
  });
  const changed = { ...start, title: ' Two ', note: 'Hello' };
  expect(heard.slice(2)).toEqual([{ ...start, title: ' Two ' }, changed]);

  rerender(schema('One'));
  expect(result.current.formValues).toEqual(changed);
  expect(heard).toHaveLength(4);

  rerender(schema('Three'));
  expect(result.current.formValues).toEqual({ ...start, title: 'Three' });
  expect(heard[4]).toEqual({ ...start, title: 'Three' });
});

test('an older form starts with what is set, hidden sections and lists too, and hands texts over without their blanks', () => {
  const { heard, result } = open(true);
  const older = { secret: 'x', title: 'One', logo: start.logo, street: start.street, one: '1' };
  expect(heard).toEqual([older]);
  act(() => result.current.setFormValues('title', ' Two '));
  expect(result.current.formValues.title).toBe(' Two ');
  expect(heard[1]).toEqual({ ...older, title: 'Two' });
});

/*
 * Holds a first upload open with a gate, closes the form meanwhile, and then lets the upload
 * answer with a failure.
 */
import { createGate } from '../../../test/createGate';
import { createPhotoTasks } from './createPhotoTasks';

/**
 * A timer runs after the promise callbacks already queued, so chained uploads have moved on by
 * then.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve));

test('photos are uploaded one after another; once their form has closed, none follows and no error shows', async () => {
  const { open: answer, opened } = createGate();
  const begun: string[] = [];
  const showFailure = jest.fn();
  const tasks = createPhotoTasks();
  const close = tasks.open();
  const upload = (name: string) =>
    tasks.upload(async () => {
      begun.push(name);
      await opened;
      return showFailure;
    });
  upload('first');
  upload('second');
  await soon();
  expect(begun).toEqual(['first']);

  // From here on the queued uploads skip their `send`, and the first one's failure is dropped.
  close();
  // This photo was picked before the form closed, but is ready for upload only now.
  upload('third');
  answer();
  await soon();
  expect(begun).toEqual(['first']);
  expect(showFailure).not.toHaveBeenCalled();
});

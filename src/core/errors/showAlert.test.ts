/*
 * Checks that an open alert blocks others until a button or a dismissal closes it.
 */
import { fakeDialog } from '@/platform/dialog/fake';
import { showAlert } from './showAlert';

test('one alert at a time, until it is closed in whatever way', () => {
  const showMore = () => showAlert({ title: 'second' });
  showAlert({ title: 'first', buttons: [{ text: 'More', onPress: showMore }] });
  showAlert({ title: 'dropped' });
  // The second alert opens from the button's handler, so the first must count as closed before
  // that handler runs.
  fakeDialog.press('More');
  expect(fakeDialog.current()?.title).toBe('second');
  fakeDialog.dismiss();
  expect(fakeDialog.current()).toBeUndefined();
  showAlert({ title: 'third' });
  expect(fakeDialog.current()?.title).toBe('third');
});

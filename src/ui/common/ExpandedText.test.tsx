/*
 * Presses the parts of `ExpandedText` to check where it cuts, that it opens and closes again, and
 * that its links work on their own.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { navigationRef } from '@/core/navigation/navigationRef';
import { renderUi } from '@/ui/renderUi';
import { ExpandedText } from './ExpandedText';

const trigger = (name: 'More' | 'Show less') => screen.queryByRole('button', { name });

test('a text is cut only when it is longer than the limit', () => {
  // Exactly at the default limit of 200 nothing is cut; one character more brings the dots and the
  // trigger.
  const { change } = renderUi(<ExpandedText text={'a'.repeat(200)} />);
  expect(trigger('More')).toBeNull();

  change(<ExpandedText text={`${'a'.repeat(200)}b`} />);
  fireEvent.press(screen.getByText(`${'a'.repeat(200)}... More`));
  expect(screen.getByText(`${'a'.repeat(200)}b Show less`)).toBeTruthy();
  fireEvent.press(trigger('Show less'));
  expect(trigger('More')).toBeTruthy();
});

test('a link opens its page and leaves the text as it is', () => {
  const url = 'https://example.com/a';
  // The limit of 12 falls inside the address, yet the link must still carry the whole of it.
  renderUi(<ExpandedText text={`See ${url} and more`} maxLength={12} />, { routes: ['WEB_VIEW', 'SCREEN'] });
  fireEvent.press(screen.getByRole('link', { name: url }));
  // The text around the link toggles on a press, so this shows that the link's press didn't reach
  // it.
  expect(trigger('Show less')).toBeNull();
  expect(navigationRef.getCurrentRoute()).toMatchObject({ name: 'WEB_VIEW', params: { url } });
});

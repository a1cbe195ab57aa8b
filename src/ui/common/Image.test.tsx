/*
 * Mounts the image through `renderUi` and fires the picture's `error` event by hand, to check when
 * the label takes the picture's place and when it doesn't.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Picture } from '@/platform/picture';
import { renderUi } from '@/ui/renderUi';
import { Image } from './Image';

const picture = () => screen.UNSAFE_queryByType(Picture);

test('a picture that fails gives way to its label for good', () => {
  const onError = jest.fn();
  const { change } = renderUi(<Image source={{ uri: 'a.jpg' }} label="Tidewater" onError={onError} />);
  expect(screen.queryByText('Tidewater')).toBeNull();

  fireEvent(picture(), 'error');
  expect(onError).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Tidewater')).toBeTruthy();

  // A new address doesn't bring the picture back: the failure belongs to the mounted component,
  // not to the address.
  change(<Image source={{ uri: 'b.jpg' }} label="Tidewater" />);
  expect(picture()).toBeNull();
});

// 47 characters and three dots make up the 50.
test('without an address a long label is cut to 50 characters', () => {
  renderUi(<Image label={'x'.repeat(60)} />);
  expect(screen.getByText(`${'x'.repeat(47)}...`)).toBeTruthy();
});

test('without a label the picture stays', () => {
  renderUi(<Image source={{ uri: 'a.jpg' }} />);
  fireEvent(picture(), 'error');
  expect(picture()).toBeTruthy();
});

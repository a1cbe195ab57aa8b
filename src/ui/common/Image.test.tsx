import { fireEvent, screen } from '@testing-library/react-native';
import { Image as ExpoImage } from 'expo-image';
import { renderUi } from '@/ui/renderUi';
import { Image } from './Image';

const picture = () => screen.UNSAFE_queryByType(ExpoImage);

test('a picture that fails gives way to its label for good', () => {
  const onError = jest.fn();
  const { change } = renderUi(<Image source={{ uri: 'a.jpg' }} label="Tidewater" onError={onError} />);
  expect(screen.queryByText('Tidewater')).toBeNull();

  fireEvent(picture(), 'error', { error: 'gone' });
  expect(onError).toHaveBeenCalledWith({ error: 'gone' });
  expect(screen.getByText('Tidewater')).toBeTruthy();

  change(<Image source={{ uri: 'b.jpg' }} label="Tidewater" />);
  expect(picture()).toBeNull();
});

test('without an address a long label is cut to 50 characters', () => {
  renderUi(<Image label={'x'.repeat(60)} />);
  expect(screen.getByText(`${'x'.repeat(47)}...`)).toBeTruthy();
});

test('without a label the picture stays', () => {
  renderUi(<Image source={{ uri: 'a.jpg' }} />);
  fireEvent(picture(), 'error', { error: 'gone' });
  expect(picture()).toBeTruthy();
});

/*
 * Checks that one item whose drawing throws doesn't take the rest of a `FlatListRef` with it, by
 * swapping a good film for a broken one and back.
 */
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { fakeCrashReports } from '@/platform/crashReports/fake';
import { renderUi } from '@/ui/renderUi';
import { FlatListRef } from './FlatListRef';

interface Film {
  id: string;
  name: { toUpperCase(): string };
}

const films: Film[] = ['Harbour', 'Tidewrack', 'Lantern'].map((name) => ({ id: name, name }));
/**
 * The number has no `toUpperCase`, so `renderItem` throws for this item. Its `id` is that of the
 * good film it replaces.
 */
const odd = { id: 'Tidewrack', name: 7 } as unknown as Film;

const List = ({ data }: { data: Film[] }) => (
  <FlatListRef data={data} numColumns={3} renderItem={({ item }) => <Text>{item.name.toUpperCase()}</Text>} />
);

test('an item that fails to draw is missing alone, is reported once, and is back once it was mended', () => {
  // React logs errors thrown while drawing; the mock keeps these expected ones out of the test
  // output.
  const log = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { change } = renderUi(<List data={films} />);
  const shown = () => screen.getAllByText(/.+/).map(({ props }) => props.children);
  // `with` returns a copy, so `films` stays intact for the last step.
  const data = films.with(1, odd);
  change(<List data={data} />);
  expect(shown()).toEqual(['HARBOUR', 'LANTERN']);
  // A new array with the same items passes the broken one in again, and the count must still be
  // one report.
  change(<List data={[...data]} />);
  expect(fakeCrashReports.reports).toHaveLength(1);
  change(<List data={films} />);
  log.mockRestore();
  expect(shown()).toEqual(['HARBOUR', 'TIDEWRACK', 'LANTERN']);
});

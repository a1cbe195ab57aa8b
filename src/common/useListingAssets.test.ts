/*
 * Checks that pages are joined in the order they were added, and that clearing brings the list and
 * both counts back to their start.
 */
import { act, renderHook } from '@testing-library/react-native';
import { AssetType } from './asset';
import { useListingAssets } from './useListingAssets';

test('gathers pages of assets with operations that never change', () => {
  const [first, second] = ['a', 'b'].map((id) => [{ id, name: id, type: AssetType.MOVIE }]);
  const { result } = renderHook(useListingAssets);
  // Taken from the first render and used throughout; finding addAssets and clearAssets again in a
  // later result proves that they kept their identity.
  const { addAssets, setTotalCount, addDeduplicatedAssetsCount, clearAssets } = result.current;
  act(() => {
    addAssets(first ?? []);
    addAssets(second ?? []);
    // The total is set outright, while the deduplicated counts add up: 1 + 2 = 3.
    setTotalCount(12);
    addDeduplicatedAssetsCount(1);
    addDeduplicatedAssetsCount(2);
  });
  expect(result.current).toMatchObject({
    assets: [{ id: 'a' }, { id: 'b' }],
    totalAssetsCount: 12,
    deduplicatedAssetsCount: 3,
    addAssets,
    clearAssets,
  });
  act(clearAssets);
  expect(result.current).toMatchObject({ assets: [], totalAssetsCount: 0, deduplicatedAssetsCount: 0 });
});

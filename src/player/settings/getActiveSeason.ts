import type { Asset } from '@/common/asset';

/** The season of its show that holds the episode. */
export function getActiveSeason(episode?: Asset, show?: Asset) {
  return show?.children?.find(({ children }) =>
    children?.some(({ id, name }) => id === episode?.id && Boolean(name)),
  );
}

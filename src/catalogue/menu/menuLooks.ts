import { TILE_MARGIN } from '@/catalogue/tiles/tileShapes';

/** What the home page's header and that of the other pages have in common. */
export const menuLooks = {
  row: { flexDirection: 'row', alignItems: 'center', height: 55, marginHorizontal: TILE_MARGIN },
  logo: { width: 98, height: 30 },
} as const;

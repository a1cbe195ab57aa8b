/**
 * Holds a title, a description and a picture for a few pages elsewhere, found by their whole
 * address. The key has to match exactly: an address with one more slash at its end finds nothing.
 */
interface Site {
  title: string;
  description: string;
  /**
   * A path without a host, unlike the keys of sites, which are whole addresses.
   */
  image: string;
}

/** What is known of pages elsewhere, by their address. */
export const sites: Record<string, Site> = {
  'https://example.com/last-ferry': {
    title: 'Nineteen nights on the Vardholm ferry',
    description: 'Six rain machines, one real captain, and a cook who ended up in the film.',
    image: '/images/en/the-last-ferry-north/thumbnail_640x360',
  },
  'https://example.com/letters-for-the-screen': {
    title: 'Letters for the screen',
    description: 'Why the best title of the decade has a crooked R, and who fought for it.',
    image: '/images/en/velvet-static/thumbnail_640x360',
  },
  'https://example.com/seats': {
    title: 'Where to sit',
    description: 'The plan of the old Palace, drawn by somebody who always sat behind a pillar.',
    image: '/images/community/snapshots/cinema-matinee',
  },
};

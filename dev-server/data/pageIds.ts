/** The catalogue pages that the menus lead to. */
export const pageIds = {
  home: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a01',
  films: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a02',
  shows: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a03',
  live: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a04',
  kids: '5b0f3c1e-6f0b-4a52-9c51-0d7a1f2e4a05',
} as const;

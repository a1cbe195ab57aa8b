/*
 * Checks that `assetShape` converts what it can read, leaves out what it can't, and keeps the rest
 * of the title.
 */
import { assetShape } from './assetShape';

test('what is odd about a title costs only itself', () => {
  // The number 1917 becomes text and '5400' a number, while an object as `year` is neither and
  // goes. Crew without a name, children without an id and the second `season` go too.
  const odd = {
    id: 'film',
    type: 'MOVIE',
    name: 1917,
    duration: '5400',
    year: { from: 2011 },
    description: { text: 'A letter' },
    images: { portrait: 'poster.jpg' },
    crew: [{ type: 'CAST', name: 'Anna' }, { type: 'CAST' }, 'Marek'],
    isOfflineAccessEnabled: 'perhaps',
    children: [{ id: 'season', order: '2' }, { name: 'Nobody can ask for it' }, { id: 'season' }],
    watchable: 'YES',
  };
  expect(assetShape(odd)).toEqual({
    id: 'film',
    type: 'MOVIE',
    name: '1917',
    duration: 5400,
    crew: [{ type: 'CAST', name: 'Anna' }],
    children: [{ id: 'season', name: '', order: 2 }],
    watchable: 'YES',
  });
});

test('what people and databases write in another way is kept', () => {
  // '16+' gives the age 16 but stays whole as a name. `parent` and `root` pass without an id.
  const title = {
    id: 17,
    type: 'EPISODE',
    name: 'Spring Tide',
    year: '2011–2019',
    censorships: { name: '16+', minAge: '16+' },
    contents: [{ type: 'MAIN', slug: 'main', frames: [{ type: 'INTRO', start: '20', end: '30' }] }],
    isOfflineAccessEnabled: 1,
    inRegion: 0,
    parent: { order: 2 },
    root: { name: 'Tidewrack' },
  };
  expect(assetShape(title)).toEqual({
    ...title,
    id: '17',
    censorships: { name: '16+', minAge: 16 },
    contents: [{ type: 'MAIN', slug: 'main', frames: [{ type: 'INTRO', start: 20, end: 30 }] }],
    isOfflineAccessEnabled: true,
    inRegion: false,
    parent: { name: '', order: 2 },
    root: { name: 'Tidewrack' },
  });
});

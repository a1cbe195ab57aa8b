import { assetShape } from './assetShape';

test('what is odd about a title costs only itself', () => {
  const odd = {
    id: 'film',
    type: 'MOVIE',
    name: 1917,
    duration: '5400',
    year: 'soon',
    description: { text: 'A letter' },
    images: { portrait: 'poster.jpg' },
    crew: [{ type: 'CAST', name: 'Anna' }, { type: 'CAST' }, 'Marek'],
    isOfflineAccessEnabled: 0,
    children: [{ id: 'season', order: '2' }, { name: 'Nobody can ask for it' }],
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

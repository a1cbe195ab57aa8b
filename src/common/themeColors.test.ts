/*
 * Sends colour sets through the theme builder, one written as text and one with numbers in it, and
 * compares the whole result or the part that matters.
 */
import { appDefaultColors, setThemeColors } from './themeColors';

test("completes the backend's colours and puts the fixed palette over them", () => {
  const fromBackend = {
    base: '1f2a3b',
    accent: '#1f2a3b',
    background: 'rgba(0,0,0,0.5)',
    gradient: ['000000', '#ffffff'],
    error: '#00ff00',
    seasonal: ['abcdef'],
  };
  // A deep copy, because a shallow one would share the gradient array and hide a change made
  // inside it.
  const original = structuredClone(fromBackend);

  // The given error colour yields to the palette's, and seasonal stays bare because among arrays
  // just the gradient is completed.
  expect(setThemeColors(fromBackend)).toEqual({
    ...appDefaultColors,
    base: '#1f2a3b',
    accent: '#1f2a3b',
    background: 'rgba(0,0,0,0.5)',
    gradient: ['#000000', '#ffffff'],
    seasonal: ['abcdef'],
  });
  expect(fromBackend).toEqual(original);
});

test('colours that came as numbers are colours again', () => {
  // 1200 stands for a text that lost its leading zeros, and padding to six digits gives 001200.
  const fromBackend = { base: 0, accent: 112233, gradient: [0, 'ffffff', 1200] };
  expect(setThemeColors(fromBackend as never)).toMatchObject({
    base: '#000000',
    accent: '#112233',
    gradient: ['#000000', '#ffffff', '#001200'],
  });
});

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
  const original = structuredClone(fromBackend);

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

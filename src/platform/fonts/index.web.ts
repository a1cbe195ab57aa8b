import { faces } from './faces';
import type { PrepareFace, UseFonts } from './types';

// Added without being loaded: the browser fetches a face when a text first uses it, and a theme uses four of twelve.
for (const [name, file] of Object.entries(faces)) {
  const face = new FontFace(name, `url(${file})`, {
    display: 'swap',
    // Each face serves every weight, else the browser thickens a bold face once more.
    weight: '1 1000',
  });
  document.fonts.add(face);
}

export const useFonts: UseFonts = () => true;

export const prepareFace: PrepareFace = (name) => {
  document.fonts.load(`1em ${name}`).catch(() => undefined);
};

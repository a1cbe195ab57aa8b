import { faces } from './faces';
import type { PrepareFace, UseFonts } from './types';

/** The device's own, of which one is on every system: without them a browser draws in a face with serifs. */
const SUBSTITUTES = 'local(Roboto), local(Roboto-Regular), local(Arial), local("DejaVu Sans")';

// Added without being loaded: the browser fetches a face when a text first uses it, and a theme uses four of twelve.
for (const [name, file] of Object.entries(faces)) {
  // The last one holds, and those before it until its file is there.
  for (const source of [SUBSTITUTES, `url(${file})`]) {
    const face = new FontFace(name, source, {
      display: 'swap',
      // Each face serves every weight, else the browser thickens a bold face once more.
      weight: '1 1000',
    });
    document.fonts.add(face);
  }
}

export const useFonts: UseFonts = () => true;

export const prepareFace: PrepareFace = (name) => {
  document.fonts.load(`1em ${name}`).catch(() => undefined);
};

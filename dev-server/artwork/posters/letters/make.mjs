// Makes the outlines in this folder from the fonts named below; needed again only for another font or character:
//   npm install --no-save opentype.js $(node make.mjs packages) && node make.mjs
import fs from 'node:fs';
import { createRequire } from 'node:module';

const capitals = 'ABCDEFGHIJKLMNOPQRSTUVWXYZĄĆĘŁŃÓŚŹŻ';
const common = " 0123456789.,:;!?&’'–-°";
const all = capitals + capitals.toLowerCase() + common;
const onlyCapitals = capitals + common;

/**
 * The key becomes the name of the JSON file; the value gives the package, the folder of the style
 * and the characters to draw. Two faces may share a package, as thin and geometric do.
 */
const faces = {
  poster: ['anton', '400Regular', onlyCapitals],
  tall: ['bebas-neue', '400Regular', onlyCapitals],
  contrast: ['abril-fatface', '400Regular', all],
  roman: ['cinzel', '600SemiBold', onlyCapitals],
  bookish: ['cormorant-garamond', '600SemiBold', all],
  slanted: ['playfair-display', '800ExtraBold_Italic', all],
  deco: ['limelight', '400Regular', all],
  thin: ['josefin-sans', '300Light', onlyCapitals],
  geometric: ['josefin-sans', '700Bold', onlyCapitals],
  round: ['baloo-2', '800ExtraBold', all],
  wide: ['unbounded', '700Bold', all],
  broad: ['syne', '800ExtraBold', all],
  brush: ['caveat-brush', '400Regular', all],
  script: ['kaushan-script', '400Regular', all],
};

// This has to run before opentype.js is loaded, since its output tells npm what to install. The
// Set drops repeats, so the 14 faces give 13 packages.
if (process.argv[2] === 'packages') {
  console.log([...new Set(Object.values(faces).map(([name]) => `@expo-google-fonts/${name}`))].join(' '));
  process.exit();
}

/**
 * Modules resolve from the working directory, like the relative node_modules paths below, while
 * the results are written beside this script.
 */
const require = createRequire(`${process.cwd()}/`);
const opentype = require('opentype.js');
const copyrights = [];
const licences = new Set();

for (const [face, [name, style, characters]] of Object.entries(faces)) {
  const folder = `node_modules/@expo-google-fonts/${name}`;
  const file = fs.readdirSync(`${folder}/${style}`).find((entry) => entry.endsWith('.ttf'));
  const bytes = fs.readFileSync(`${folder}/${style}/${file}`);
  // A Buffer can be a view into a larger shared block of memory, so only the part that holds the
  // font is cut out.
  const font = opentype.parse(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.byteLength));
  const text = fs.readFileSync(`${folder}/LICENSE_FONT`, 'utf8').replace(/[ \t\r]+$/gm, '');
  // The lookahead splits before the sentence without removing it, so the licence keeps its first
  // words. Evening out the blank lines lets the Set recognise equal licences.
  const [copyright = '', licence = ''] = text.split(/(?=This Font Software is licensed)/);
  copyrights.push(copyright.trim());
  licences.add(licence.replace(/\n{2,}/g, '\n\n').trim());

  const scale = 1000 / font.unitsPerEm;
  const glyphs = {};
  const kerning = {};
  for (const character of characters) {
    const glyph = font.charToGlyph(character);
    // Glyph 0 is the font's sign for a missing character; leaving it out makes the character
    // appear under "lacks" below.
    if (glyph.index === 0) continue;
    // The advance width stands directly before the path's M, in thousandths of the font size: 1024
    // of 2048 units becomes 500.
    glyphs[character] = `${Math.round(glyph.advanceWidth * scale)}${glyph.getPath(0, 0, 1000).toPathData(0)}`;
    // Distances under 12 thousandths are dropped to keep the file small. A pair is written as the
    // next character and its distance, such as V-80.
    const pairs = [...characters.trim()]
      .map((next) => [next, Math.round(font.getKerningValue(glyph, font.charToGlyph(next)) * scale)])
      .filter(([, distance]) => Math.abs(distance) >= 12);
    if (pairs.length > 0) kerning[character] = pairs.map((pair) => pair.join('')).join(' ');
  }
  fs.writeFileSync(
    new URL(`${face}.json`, import.meta.url),
    `${JSON.stringify({ glyphs, kerning }, null, 2)}\n`,
  );
  const missing = [...characters].filter((character) => !glyphs[character]).join('');
  console.log(face, missing && `lacks ${missing}`);
}
fs.writeFileSync(
  new URL('LICENCE.txt', import.meta.url),
  `${[...new Set(copyrights)].join('\n')}\n\n${[...licences].join('\n\n')}\n`,
);

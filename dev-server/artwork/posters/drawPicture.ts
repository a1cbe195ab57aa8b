/*
 * Turns a request into SVG: the entry's root chooses the design, the kind chooses the frame, then
 * the scene, any shade and the title are painted in that order. An episode can change the scene,
 * but palette and name still come from its root.
 */
import { type Entry, findEntry, isLiveEntry, rootOf } from '../../catalogue/entries.ts';
import type { Language } from '../../data/titles.ts';
import type { Design } from './design.ts';
import { designs } from './designs.ts';
import { type Kind, kinds } from './kinds.ts';
import { createPainter, type Painter } from './painter.ts';
import { scenes } from './scenes/scenes.ts';
import { type Box, setTitle } from './title.ts';

export interface PictureRequest {
  id: string;
  kind: string;
  language: Language;
  width: number;
  height: number;
}

function sceneOf(entry: Entry, { scene, stills = [] }: Design) {
  const episodes = rootOf(entry).children.flatMap((season) => season.children);
  // Episodes are counted on through the seasons, and the stills repeat: with three, the fifth
  // episode has index 4 and gets number 1, the second. Without stills the index is NaN, finds
  // nothing and leaves the design's own scene.
  return stills[episodes.findIndex(({ id }) => id === entry.id) % stills.length] ?? scene;
}

/**
 * `fade` and `rect` are taken off the painter, so they have to work without `this`.
 */
function drawShade({ w, h, fade, rect }: Painter, color: string, from: Kind['shadeFrom']) {
  const stops: [string, number][] = [
    [color, 0.85],
    [color, 0.6],
    [color, 0],
  ];
  if (from === 'left') rect(0, 0, w * 0.7, h, fade([0, 0], [w * 0.7, 0], ...stops));
  if (from === 'bottom') rect(0, h * 0.5, w, h * 0.5, fade([0, h], [0, h * 0.5], ...stops));
}

function drawTitle(painter: Painter, name: string, { palette, title, wide }: Design, kind: Kind, box: Box) {
  if (wide?.shade) drawShade(painter, palette[wide.shade], kind.shadeFrom);
  // The wide colour also serves other kinds that get a shade, since the title then stands on that
  // ground.
  const wideColor = kind.isWide || (kind.shadeFrom && wide?.shade) ? wide?.color : undefined;
  const color = palette[kind.isLogo ? 'light' : (wideColor ?? title.color)];
  painter.add(`<g fill="${color}">${setTitle(name, title, box)}</g>`);
}

/** Nothing for what has no such picture. */
export function drawPicture({ id, kind, language, width, height }: PictureRequest): string | undefined {
  const entry = findEntry(id);
  const root = entry && rootOf(entry);
  const design = root && designs[root.id];
  const known = kinds[kind];
  if (!design || !known) return undefined;

  const painter = createPainter(known.frame, id);
  if (!known.isLogo) scenes[sceneOf(entry, design)](painter, design.palette);
  const box = known.titleBox?.(design, isLiveEntry(root));
  if (box) drawTitle(painter, root.title.name[language], design, known, box);
  return painter.toSvg(width, height);
}

/*
 * Combines a few scenes with four palettes and four shapes into the pictures that members have
 * taken. Each entry is a triple of scene, colours and size, in this order, and nothing is drawn
 * here.
 */
import * as scenes from '../../artwork/people/snapshots.ts';

/**
 * The four palettes share the same five keys, so a scene can be paired with any of them: the
 * open-air pictures use dusk, lake and rose.
 */
const dusk = { dark: '#0b0d12', deep: '#1d1730', mid: '#4b3f72', light: '#ffe9bf', accent: '#d9481c' };
const lake = { dark: '#0f2027', deep: '#1f4a52', mid: '#4f8f8b', light: '#fff0d0', accent: '#ffb454' };
const rose = { dark: '#1a0d18', deep: '#4a1f3d', mid: '#a84a68', light: '#ffe3d1', accent: '#f0805a' };
const moss = { dark: '#0d1610', deep: '#1f3d2c', mid: '#5c8a5a', light: '#f7f0cf', accent: '#e0a63a' };

/**
 * The proportions are 16:9, 4:3, 1:1 and 3:4.
 */
const wide = { w: 320, h: 180 };
const photo = { w: 240, h: 180 };
const square = { w: 200, h: 200 };
const upright = { w: 180, h: 240 };

/** What members have photographed: how it looks, and in which shape. */
export const snapshots = {
  'cinema-premiere': [scenes.cinema, dusk, wide],
  'cinema-matinee': [scenes.cinema, lake, photo],
  'cinema-balcony': [scenes.cinema, rose, upright],
  'popcorn-friday': [scenes.popcorn, dusk, square],
  'popcorn-at-home': [scenes.popcorn, lake, photo],
  'sofa-cat': [scenes.sofa, dusk, photo],
  'sofa-winter': [scenes.sofa, lake, wide],
  'sofa-rose': [scenes.sofa, rose, photo],
  'tickets-double': [scenes.tickets, dusk, square],
  'tickets-festival': [scenes.tickets, moss, photo],
  'projector-room': [scenes.projector, dusk, photo],
  'projector-attic': [scenes.projector, moss, upright],
  'open-air': [scenes.openAir, dusk, wide],
  'open-air-park': [scenes.openAir, lake, photo],
  'open-air-harbour': [scenes.openAir, rose, square],
  'storyboard-first': [scenes.storyboard, dusk, upright],
  'storyboard-second': [scenes.storyboard, lake, upright],
} as const;

/**
 * Follows the keys above, so a new entry can be named in seeded posts at once.
 */
export type SnapshotName = keyof typeof snapshots;

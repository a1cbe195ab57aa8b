/*
 * Gathers the scenes of all ten modules into one lookup by export name.
 */
import type { Scene } from '../painter.ts';
import * as city from './city.ts';
import * as fromAbove from './fromAbove.ts';
import * as kids from './kids.ts';
import * as land from './land.ts';
import * as live from './live.ts';
import * as objects from './objects.ts';
import * as sea from './sea.ts';
import * as space from './space.ts';
import * as stage from './stage.ts';
import * as upInTheSky from './upInTheSky.ts';

/**
 * If two modules export the same name, the later spread wins silently. The satisfies check rejects
 * exports that are not scenes yet keeps the exact key names.
 */
export const scenes = {
  ...city,
  ...fromAbove,
  ...kids,
  ...land,
  ...live,
  ...objects,
  ...sea,
  ...space,
  ...stage,
  ...upInTheSky,
} satisfies Record<string, Scene>;

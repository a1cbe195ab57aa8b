import type { Palette } from './painter.ts';
import type { scenes } from './scenes/scenes.ts';
import type { TitleStyle } from './title.ts';

export type SceneName = keyof typeof scenes;

/** How a title looks: what is drawn, in which colours, and how its name is set. */
export interface Design {
  scene: SceneName;
  palette: Palette;
  title: TitleStyle & {
    place: 'top' | 'bottom';
    color: keyof Palette;
    /** Room for the title, in parts of the poster's height. */
    room: number;
  };
  /** What a wide picture needs for its title, which stands at the left there. */
  wide?: {
    color?: keyof Palette;
    /** Darkens or lightens the ground under it. */
    shade?: keyof Palette;
    part?: 'upper' | 'lower';
  };
  /** What the pictures of a show's episodes show, in their order. */
  stills?: SceneName[];
}

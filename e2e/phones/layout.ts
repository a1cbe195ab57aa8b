/*
 * Gives views their place on the screen with Yoga, the layout engine of React Native. For every
 * layout a tree of Yoga nodes is built from the views' props, calculated once, and read back into
 * `frame` on the same views. Texts have no real font here: their size is estimated from the number
 * of letters. Building and reading go through the children in the same order, because an index is
 * all that links a node to its view.
 */
import {
  Align,
  BoxSizing,
  Direction,
  Display,
  Edge,
  FlexDirection,
  Gutter,
  Justify,
  loadYoga,
  MeasureMode,
  type Node,
  Overflow,
  PositionType,
  Wrap,
} from 'yoga-layout/load';
import type { Loose, View } from './native/machine.ts';

type Screen = { width: number; height: number };

/**
 * The values are the enums in which a style's word is looked up: "space-between" for
 * `justifyContent` becomes `Justify.SpaceBetween`. A word that the enum lacks gives undefined,
 * which `set` skips.
 */
const keywords = {
  alignContent: Align,
  alignItems: Align,
  alignSelf: Align,
  boxSizing: BoxSizing,
  display: Display,
  flexDirection: FlexDirection,
  flexWrap: Wrap,
  justifyContent: Justify,
  overflow: Overflow,
};
const sizes = 'width height minWidth minHeight maxWidth maxHeight flexBasis flex flexGrow flexShrink'.split(
  ' ',
);
/**
 * The enum also maps its numbers back to names; only the entries that start from a name are kept.
 */
const edges = Object.entries(Edge).filter(([name]) => Number.isNaN(Number(name))) as [string, Edge][];
const gutters = { gap: Gutter.All, rowGap: Gutter.Row, columnGap: Gutter.Column };

/** "space-between" → "SpaceBetween" */
const toName = (word: string) => word.replace(/(^|-)\w/g, (letter) => letter.slice(-1).toUpperCase());

function setStyle(node: Node, style: Record<string, Loose>) {
  const set = (property: string, ...values: unknown[]) => {
    // Some views have other props of these names.
    if (!/^(auto|-?[\d.]+%?)$/.test(String(values.at(-1)))) return;
    // "minWidth" calls `setMinWidth`, so the names in the tables above must match Yoga's setters.
    (node as Loose)[`set${toName(property)}`](...values);
  };
  for (const [name, words] of Object.entries(keywords)) {
    if (style[name]) set(name, (words as Loose)[toName(style[name])]);
  }
  for (const name of sizes) set(name, style[name]);
  // "16/9" gives 16 and 9, a plain 1.5 gives 1.5 and 1. "auto" becomes NaN, which is falsy, so no
  // ratio is set.
  const [long, short = 1] = String(style.aspectRatio ?? 'auto')
    .split('/')
    .map(Number);
  if (long) node.setAspectRatio(long / Number(short));
  node.setPositionType(PositionType[toName(style.position ?? 'relative') as 'Relative']);
  for (const [name, edge] of edges) {
    // The edge for all sides belongs to the plain names, such as `margin` and `inset`; the others
    // have names like `marginLeft` and `left`.
    const suffix = edge === Edge.All ? '' : name;
    set('margin', edge, style[`margin${suffix}`]);
    set('padding', edge, style[`padding${suffix}`]);
    set('border', edge, style[`border${suffix}Width`]);
    set('position', edge, style[suffix ? name.toLowerCase() : 'inset']);
  }
  for (const [name, gutter] of Object.entries(gutters)) set('gap', gutter, style[name]);
}

/** As shares of the font's size. Most texts of the app's fonts are a little narrower. */
const LETTER_WIDTH = 0.55;
const LINE_HEIGHT = 1.3;

interface Run {
  text: string;
  look: Record<string, Loose>;
}

const looks = ['fontSize', 'letterSpacing', 'lineHeight', 'textTransform'];

/** Pieces of text, each with its look, which it may have from the text around it. */
function runsOf({ name, props, children }: View, inherited: Run['look'] = {}): Run[] {
  // Looks that aren't set are left out, since an undefined value would overwrite the inherited
  // one.
  const own = looks.filter((look) => props[look] !== undefined).map((look) => [look, props[look]]);
  const look = { ...inherited, ...Object.fromEntries(own) };
  if (name !== 'RCTRawText') return children.flatMap((child) => runsOf(child, look));
  const text = String(props.text ?? '');
  return [{ text: look.textTransform === 'uppercase' ? text.toUpperCase() : text, look }];
}

/**
 * Breaks the text into lines word by word. At size 20 a letter is 11 wide, so "one two" needs 77:
 * within 80 it is one line, within 70 it becomes two, 44 wide and 52 high. The tallest run sets
 * the height of every line.
 */
function measureText(view: View, maxWidth: number) {
  let width = 0;
  let line = 0;
  let lines = 1;
  let lineHeight = 0;
  const startLine = () => {
    width = Math.max(width, line);
    line = 0;
    lines += 1;
  };
  for (const { text, look } of runsOf(view)) {
    const { fontSize = 14, letterSpacing = 0 } = look;
    const widthOf = (word: string) => word.length * (LETTER_WIDTH * fontSize + letterSpacing);
    lineHeight = Math.max(lineHeight, look.lineHeight ?? fontSize * LINE_HEIGHT);
    for (const word of text.split(/(\n|(?<=\s))/)) {
      // The space after a word doesn't count when deciding on a break. A word too long for an
      // empty line stays there, and the width is capped at the end.
      if (word === '\n' || (line > 0 && line + widthOf(word.trimEnd()) > maxWidth + 0.01)) startLine();
      if (word !== '\n') line += widthOf(word);
    }
  }
  // A `numberOfLines` of 0 or none means no limit.
  const shownLines = Math.min(lines, view.props.numberOfLines || lines);
  return { width: Math.min(Math.max(width, line), maxWidth), height: Math.ceil(lineHeight * shownLines) };
}

/** Views that draw themselves. */
const ownSizes: [RegExp, Screen][] = [
  [/Switch$/, { width: 51, height: 31 }],
  [/ActivityIndicator|ProgressBar/, { width: 20, height: 20 }],
];

/** Lays screens out as phones do: with their layout engine, from the styles that reach the native side. */
export async function createLayout() {
  const yoga = await loadYoga();

  function build(view: View, screen: Screen): Node {
    const node = yoga.Node.create();
    const { name, props, children } = view;
    setStyle(node, props);
    // Set after the view's own props, so that a modal fills the screen whatever its styles say.
    if (name.includes('ModalHostView')) setStyle(node, { ...screen, position: 'absolute', left: 0, top: 0 });
    const ownSize = ownSizes.find(([names]) => names.test(name))?.[1];
    if (name === 'RCTText') {
      // Yoga asks for the size while it calculates. In the mode `Undefined` there is no limit to
      // break at, and in `Exactly` the given width stands, even if the text is narrower.
      node.setMeasureFunc((width, mode) => {
        const size = measureText(view, mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width);
        return mode === MeasureMode.Exactly ? { ...size, width } : size;
      });
    } else if (name.includes('TextInput')) {
      const height = Math.ceil(props.lineHeight ?? (props.fontSize ?? 14) * 1.2);
      node.setMeasureFunc((width) => ({ width: width || 100, height }));
    } else if (ownSize && !children.length) {
      node.setMeasureFunc(() => ownSize);
    } else {
      // Yoga allows no children on a node that measures itself, so the children of texts and
      // fields get no node.
      for (const [index, child] of children.entries()) node.insertChild(build(child, screen), index);
    }
    return node;
  }

  // Yoga's positions are relative to the parent, so they are added up on the way down: 16 within a
  // view at 20 becomes 36. A modal is a window of its own and starts again from the screen's
  // corner.
  function read(view: View, node: Node, around: { left: number; top: number }) {
    const { left, top, width, height } = node.getComputedLayout();
    const isWindow = view.name.includes('ModalHostView');
    view.frame = {
      left: left + (isWindow ? 0 : around.left),
      top: top + (isWindow ? 0 : around.top),
      width,
      height,
    };
    // Counts the node's children, not the view's: views within a text have no node and get no
    // frame here.
    for (let index = 0; index < node.getChildCount(); index++) {
      read(view.children[index]!, node.getChild(index), view.frame);
    }
  }

  return (views: View[], screen: Screen) => {
    const root = yoga.Node.create();
    root.setWidth(screen.width);
    root.setHeight(screen.height);
    for (const [index, view] of views.entries()) root.insertChild(build(view, screen), index);
    root.calculateLayout(screen.width, screen.height, Direction.LTR);
    for (const [index, view] of views.entries()) read(view, root.getChild(index), { left: 0, top: 0 });
    // Yoga's nodes lie in WebAssembly memory, which isn't garbage collected, so each layout has to
    // release its tree.
    root.freeRecursive();
  };
}

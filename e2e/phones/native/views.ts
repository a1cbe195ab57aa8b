/*
 * Keeps the tree of views that the app's renderer has committed, and plays the native side towards
 * it. Each commit replaces the whole tree, has the machine lay it out and then runs the followers.
 * Events go the other way, through the single handler that the renderer registers. Both directions
 * meet in `shown`, which maps a tag to the view that stands for it now, so whoever holds an older
 * copy looks the view up there before using its frame, handle or props.
 */
import { answering, define, type Frame, guard, isIos, later, machine, type View } from './machine.ts';

type EventHandler = (handle: unknown, type: string, payload: object) => void;

const NOWHERE: Frame = { left: 0, top: 0, width: 0, height: 0 };
const DISCRETE = 2;
const DEFAULT = 32;

/**
 * Kept from the last commit, because the screen can also be laid out again without one, as when it
 * turns.
 */
let roots: View[] = [];
let handleEvent: EventHandler = () => {};
/**
 * Differs from the default only around the call of an event's handler. The renderer asks for it
 * there, to learn how urgent the updates are that the handler causes.
 */
let priority = DEFAULT;
let isCovered = false;
const shown = new Map<number, View>();
/**
 * The last frame told for each tag, as text such as `0,10,100,50`, so that a layout which moved
 * nothing tells nothing.
 */
const toldFrames = new Map<number, string>();
const followers: (() => void)[] = [];

export const viewsNow = () => [...shown.values()];
/** What the viewer sees: nothing beneath the system's start picture. */
export const visibleViews = () => (isCovered ? [] : viewsNow());
export const coverScreen = (value: boolean) => {
  isCovered = value;
};
/** The view as it stands now; nothing once it is gone. */
export const find = ({ tag }: { tag: number }) => shown.get(tag);
const frameOf = (view: View) => find(view)?.frame ?? NOWHERE;
/** Called after each change of the screen. */
export const follow = (run: () => void) => followers.push(run);

/**
 * A view that has gone in the meantime gets no event. The handle comes from the copy on the
 * screen, not from the one passed in, and the payload is spread last, so it may replace the target
 * or the time.
 */
export function dispatch(view: View, type: string, payload: object = {}, eventPriority = DISCRETE) {
  const live = find(view);
  if (!live) return;
  priority = eventPriority;
  guard(() => handleEvent(live.handle, type, { target: live.tag, timeStamp: machine.now(), ...payload }));
  priority = DEFAULT;
}
/** What the system tells by itself, without a touch. */
export const tell = (view: View, type: string, payload?: object) => dispatch(view, type, payload, DEFAULT);

function accept(next: View[]) {
  roots = next;
  shown.clear();
  const visit = (view: View, parent?: View) => {
    // A clone takes over its original's parent, which may itself have been replaced by a copy, so
    // the links are set anew with each commit. Parents enter the map before their children, and
    // `viewsNow` keeps that order.
    view.parent = parent;
    shown.set(view.tag, view);
    for (const child of view.children) visit(child, view);
  };
  for (const view of roots) visit(view);
  // Before the followers, so that they meet a tree whose layout is done.
  layOut();
  for (const run of followers) run();
}

export function layOut() {
  machine.layOut(roots);
  for (const view of shown.values()) {
    if (!view.props.onLayout) continue;
    const [x, y, width, height] = measure(view);
    const frame = [x, y, width, height].join();
    if (toldFrames.get(view.tag) === frame) continue;
    // Noted before the event runs: a second layout in between with the same frame then doesn't
    // queue it twice.
    toldFrames.set(view.tag, frame);
    later(() => tell(view, 'topLayout', { layout: { x, y, width, height } }));
  }
}

/** Within the view around it, and on the screen. */
function measure(view: View) {
  // A view at left 30 in a parent at left 10 gives x 20, while the last two numbers keep its place
  // on the screen, here 30. At the root both are the same.
  const { left, top, width, height } = frameOf(view);
  const around = view.parent ? frameOf(view.parent) : NOWHERE;
  return [left - around.left, top - around.top, width, height, left, top] as const;
}

/**
 * Null and undefined take a prop away: `{ a: 1, b: 2 }` with `{ b: null, c: 3 }` gives `{ a: 1, c:
 * 3 }`. False, 0 and an empty text stay.
 */
function merge(old: object, changes: object | null = {}) {
  const isSet = ([, value]: [string, unknown]) => value !== null && value !== undefined;
  return Object.fromEntries(Object.entries({ ...old, ...changes }).filter(isSet));
}

const commands: Record<string, (view: View) => void> = {
  focus: (view) => dispatch(view, 'topFocus'),
  blur: (view) => dispatch(view, 'topBlur'),
};

type Measured = (...numbers: number[]) => void;

export const nodes = {
  linkRootNode: (rootTag: number, handle: unknown) => ({ rootTag, handle }),
  measure: (view: View, done: Measured) => later(() => done(...measure(view))),
  setNativeProps(view: View, props: object) {
    // The copy passed in may be older than the one on the screen, and only a change to the latter
    // can be seen.
    const live = find(view);
    if (live) live.props = merge(live.props, props);
  },
};

/** Stands for the renderer's half in C++: views are never changed, each change makes a copy. */
const renderer = {
  ...nodes,
  unstable_DefaultEventPriority: DEFAULT,
  unstable_DiscreteEventPriority: DISCRETE,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => priority,
  createNode: (tag: number, name: string, _root: number, props: object, handle: unknown): View => ({
    tag,
    name,
    props: merge({}, props),
    handle,
    children: [],
  }),
  // Without children the copy gets an empty list of its own, so that `appendChild` on it leaves
  // the original's list alone.
  cloneNodeWithNewChildren: (view: View, children: View[] = []) => ({ ...view, children }),
  cloneNodeWithNewProps: (view: View, props: object) => ({ ...view, props: merge(view.props, props) }),
  cloneNodeWithNewChildrenAndProps: (view: View, ...changes: [object] | [View[], object]) => {
    // Called with children and props, or with the props alone; then the copy starts without
    // children.
    const [children, props] = changes.length === 2 ? changes : [[], changes[0]];
    return { ...view, children, props: merge(view.props, props) };
  },
  appendChild(view: View, child: View) {
    view.children.push(child);
    return view;
  },
  createChildSet: () => [],
  appendChildToSet: (set: View[], child: View) => void set.push(child),
  completeRoot: (_root: number, set: View[]) => accept(set),
  registerEventHandler(handler: EventHandler) {
    handleEvent = handler;
  },
  dispatchCommand: (view: View, command: string) => later(() => commands[command]?.(view)),
  configureNextLayoutAnimation() {},
  setIsJSResponder() {},
};

/** An unknown prop never reaches a native view, and an event without a registration reaches nobody. */
export function viewConfig(name: string) {
  const props = machine.propsOf(name);
  const attributes = Object.fromEntries(['onLayout', ...props].map((prop) => [prop, true]));
  // A capital after `on` makes an event: `onLoad` becomes `topLoad` below, registered as `onLoad`.
  // A prop like `once` stays an attribute only.
  const events = props.filter((prop) => /^on[A-Z]/.test(prop));
  return {
    // Expo's name and React Native's.
    validAttributes: attributes,
    NativeProps: attributes,
    directEventTypes: Object.fromEntries(
      events.map((name) => [name.replace('on', 'top'), { registrationName: name }]),
    ),
  };
}

export function prepareViews() {
  define({
    nativeFabricUIManager: answering('nativeFabricUIManager', renderer),
    __nativeComponentRegistry__hasComponent: () => true,
    // Android is asked for each view, an iPhone for all of them.
    RN$LegacyInterop_UIManager_getConstants: () => (isIos ? { RCTVideo: viewConfig('RCTVideo') } : {}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: viewConfig,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
  });
}

/**
 * Only raw text holds words, so any other view reads as its children's texts joined in order,
 * without spaces between them.
 */
export const textOf = ({ name, props, children }: View): string =>
  name === 'RCTRawText' ? String(props.text ?? '') : children.map(textOf).join('');

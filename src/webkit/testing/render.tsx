import i18n from 'i18next';
import { act, type ReactNode } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { initReactI18next } from 'react-i18next';
import { enTranslation } from '@/translations/en';

Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });
// The page of a test has no length, and so nowhere to scroll.
window.scrollTo = () => {};

i18n.use(initReactI18next).init({
  lng: 'en',
  resources: { en: { translation: enTranslation } },
  interpolation: { escapeValue: false },
  initAsync: false,
});

const roots: Root[] = [];
afterEach(() => {
  act(() => {
    for (const root of roots.splice(0)) root.unmount();
  });
  document.body.replaceChildren();
  setWidth(1200);
});

/** For what is drawn from now on. */
export function setWidth(width: number) {
  Object.assign(window, { innerWidth: width });
}
setWidth(1200);

/** Draws on a page with the client's English texts, and takes it away after the test. */
export function render(element: ReactNode) {
  const container = document.createElement('div');
  document.body.append(container);
  const root = createRoot(container);
  roots.push(root);
  const rerender = (next: ReactNode) => act(() => root.render(next));
  rerender(element);
  return { container, rerender };
}

/** What a hook gives with each of the arguments that it gets in turn. */
export function renderHook<Argument, Result>(hook: (argument: Argument) => Result, argument: Argument) {
  const results: Result[] = [];
  const draw = (next: Argument) => <Hook run={() => results.push(hook(next))} />;
  const { rerender } = render(draw(argument));
  return {
    get current() {
      return results.at(-1)!;
    },
    rerender: (next: Argument) => rerender(draw(next)),
  };
}

function Hook({ run }: { run: () => void }) {
  run();
  return null;
}

/** Controls by what a screen reader calls them, or by what can be read on them. */
export const findAll = (name: string) =>
  Array.from(document.querySelectorAll<HTMLElement>('button, a, [role]')).filter(
    (element) => (element.getAttribute('aria-label') ?? element.textContent)?.trim() === name,
  );

export function find(name: string) {
  const [element] = findAll(name);
  if (!element) throw new Error(`There is no "${name}" in: ${document.body.textContent}`);
  return element;
}

export const findByTestId = (id: string) => document.querySelector<HTMLElement>(`[data-testid="${id}"]`);

const toElement = (target: string | Element) => (typeof target === 'string' ? find(target) : target);

export function press(target: string | Element) {
  act(() => {
    toElement(target).dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true }));
  });
}

export function pressKey(key: string, target: string | Element | null = document.activeElement) {
  act(() => {
    const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
    if (target) toElement(target).dispatchEvent(event);
  });
}

/** What the website hears from a page, in one list. */
export function listen() {
  const calls: unknown[][] = [];
  const hear =
    (name: string) =>
    (...details: unknown[]) => {
      calls.push([name, ...details]);
    };
  return { calls, hear };
}

export const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/*
 * Renders a row of tab heads and below it the one child whose key is active. The active key is the
 * component's own state, set by a press and by a new `defaultActiveKey`; only a press calls
 * `onChange`. Since just the active child is rendered, a tab that is left loses its inner state.
 */
import classNames from 'classnames';
import {
  Children,
  isValidElement,
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
  useLayoutEffect,
  useState,
} from 'react';
import { pressable } from '../browser/pressable';
import type { TabProps } from './Tab';
import styles from './Tabs.module.css';

interface TabsProps {
  /** `Tab` elements with keys; empty ones are skipped. */
  children?: ReactNode;
  /**
   * Acts beyond the first render: a new value that isn't empty opens that tab, whatever the viewer
   * had chosen.
   */
  defaultActiveKey?: string;
  onChange?: (key: string) => void;
  className?: string;
  navClassName?: string;
  navActiveClassName?: string;
  /** The look of settings pages. */
  settingsTab?: boolean;
}

/**
 * The keys must stay as written, because they are compared with `defaultActiveKey` and passed to
 * `onChange`.
 */
function findTabs(children: ReactNode) {
  const tabs: ReactElement<TabProps>[] = [];
  // Unlike its siblings, forEach leaves the keys as they are.
  Children.forEach(children, (child) => {
    if (isValidElement<TabProps>(child)) tabs.push(child);
  });
  return tabs;
}

/** The arrow keys go from head to head. */
function moveFocus(event: KeyboardEvent<HTMLElement>) {
  const step = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
  // `currentTarget` is the row that carries the handler, so its children are the heads in order.
  const heads = Array.from(event.currentTarget.children) as HTMLElement[];
  const place = heads.indexOf(event.target as HTMLElement);
  // Other keys, and events from an element inside a head, are left alone.
  if (!step || place < 0) return;
  event.preventDefault();
  // Wraps at both ends. With two heads, right from 1 gives 2 % 2 = 0, and left from 0 gives -1,
  // the last one.
  heads.at((place + step) % heads.length)?.focus();
}

export function Tabs({
  children,
  defaultActiveKey,
  onChange,
  className,
  navClassName,
  navActiveClassName = '',
  settingsTab,
}: TabsProps) {
  const [activeKey, setActiveKey] = useState('');
  const tabs = findTabs(children);

  // A layout effect sets the key before the browser paints, so the row is never seen without its
  // open tab at the start.
  useLayoutEffect(() => {
    if (defaultActiveKey) setActiveKey(defaultActiveKey);
  }, [defaultActiveKey]);

  return (
    <div className={classNames(styles.root, className)}>
      <div role="tablist" className={classNames(styles.nav, navClassName)} onKeyDown={moveFocus}>
        {tabs.map(({ key, props: { label } }) => {
          const isActive = key === activeKey;
          const select = () => {
            setActiveKey(String(key));
            onChange?.(String(key));
          };
          return (
            <div
              key={key}
              className={classNames(
                styles.tab,
                isActive && styles.active,
                settingsTab && styles.settingsTab,
                isActive && settingsTab && styles.activeSettings,
                isActive && navActiveClassName,
              )}
              {...pressable(select, { role: 'tab', 'aria-selected': isActive })}
            >
              {label}
            </div>
          );
        })}
      </div>
      {tabs.find(({ key }) => key === activeKey)}
    </div>
  );
}

import type { ReactNode } from 'react';

export interface TabProps {
  /** Shown in the tab's head. */
  label?: ReactNode;
  children?: ReactNode;
}

/** One entry of `Tabs`, which knows it by its key. */
export const Tab = ({ children }: TabProps) => <div role="tabpanel">{children}</div>;

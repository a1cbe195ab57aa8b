/*
 * Wraps its children in a single div with the stack's style class, to which a caller's `className`
 * is added.
 */
import classNames from 'classnames';
import type { ReactNode } from 'react';
import styles from './VerticalStack.module.css';

interface VerticalStackProps {
  children?: ReactNode;
  className?: string;
}

export const VerticalStack = ({ children, className }: VerticalStackProps) => (
  <div className={classNames(styles.vstack, className)}>{children}</div>
);

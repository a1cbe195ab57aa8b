/*
 * Wraps its children in a div with a base class, the caller's class and the class of its type,
 * which is text unless told otherwise.
 */
import classNames from 'classnames';
import type { ReactNode } from 'react';
import styles from './Tag.module.css';

interface TagProps {
  children?: ReactNode;
  className?: string;
  type?: 'text' | 'box';
}

export const Tag = ({ children, className, type = 'text' }: TagProps) => (
  <div
    className={classNames(
      styles.root,
      className,
      type === 'box' && styles.box,
      type === 'text' && styles.text,
    )}
  >
    {children}
  </div>
);

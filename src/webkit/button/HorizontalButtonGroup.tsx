/*
 * Puts the buttons in an inner wrapper and an optional extra element after it, as the wrapper's
 * sibling. `className` goes to the outer div and `classNameMobile` to the wrapper, so the two can
 * be styled separately.
 */
import classNames from 'classnames';
import type { ReactNode } from 'react';
import styles from './HorizontalButtonGroup.module.css';

interface HorizontalButtonGroupProps {
  children?: ReactNode;
  className?: string;
  /** Further classes of the buttons' wrapper. */
  classNameMobile?: string;
  /** Stands apart from the buttons. */
  muteButtonRenderer?: ReactNode;
}

export const HorizontalButtonGroup = ({
  children,
  className,
  classNameMobile,
  muteButtonRenderer,
}: HorizontalButtonGroupProps) => (
  <div className={classNames(styles.root, className)}>
    <div className={classNames(styles.buttonsWrapper, classNameMobile)}>{children}</div>
    {muteButtonRenderer}
  </div>
);

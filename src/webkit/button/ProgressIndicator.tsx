/*
 * Shows the spinner when `variant` is exactly "circular". Any other value, or none, renders
 * nothing, not even an empty element.
 */
import classNames from 'classnames';
import { CircleSpinnerSvg } from './CircleSpinnerSvg';
import styles from './ProgressIndicator.module.css';

interface ProgressIndicatorProps {
  /** There is only "circular". */
  variant?: string;
  className?: string;
}

export function ProgressIndicator({ variant, className }: ProgressIndicatorProps) {
  return variant === 'circular' ? (
    <CircleSpinnerSvg className={classNames(styles.circular, className)} />
  ) : null;
}

/*
 * Draws a radio input inside its label, with a span beside it as the visible circle, so that a
 * press on the text selects it too.
 */
import classNames from 'classnames';
import type { ComponentProps, ReactNode } from 'react';
import styles from './RadioInput.module.css';

interface RadioInputProps extends ComponentProps<'input'> {
  label?: ReactNode;
  /** Further classes of the drawn circle. */
  classes?: { icon?: string };
  variant?: 'primary' | 'primary-settings' | 'light';
}

/**
 * The type comes after the caller's props, so it can't be changed. The class name goes to the
 * label, not to the input.
 */
export function RadioInput({ label, className, classes, variant = 'primary', ...input }: RadioInputProps) {
  const isLight = variant === 'light';
  const look = {
    primary: styles.primary,
    'primary-settings': styles.primarySettings,
    light: styles.light,
  }[variant];
  return (
    <label className={classNames(styles.root, className, look)}>
      <input {...input} type="radio" />
      <span className={classNames(styles.icon, classes?.icon, isLight && styles.light)} />
      {label && <span className={styles.label}>{label}</span>}
    </label>
  );
}

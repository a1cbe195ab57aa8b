/*
 * Draws a native button whose look comes from `variant` and a few flags, turned into style
 * classes. Props that it doesn't name itself, such as `onClick`, go on to the element unchanged.
 * Loading swaps the content for a spinner but leaves the tooltip and the handlers in place.
 */
import classNames from 'classnames';
import type { ComponentProps, ReactNode } from 'react';
import styles from './Button.module.css';
import { ProgressIndicator } from './ProgressIndicator';

export interface ButtonProps extends ComponentProps<'button'> {
  variant?:
    | 'primary'
    | 'secondary'
    | 'cta'
    | 'primary-settings'
    | 'secondary-settings'
    | 'text'
    | 'mobile-secondary'
    | 'social'
    | 'social-facebook';
  round?: boolean;
  /** A spinner takes the content's place. */
  loading?: boolean;
  tooltip?: ReactNode;
  /** Only looks disabled: a press still reaches `onClick`. */
  disabled?: boolean;
  jumbotron?: boolean;
}

/**
 * `disabled` is taken out of the rest here, so the element never receives it and only a class
 * shows it.
 */
export function Button({
  children,
  className,
  variant = 'primary',
  round,
  loading,
  tooltip,
  disabled,
  jumbotron,
  ...button
}: ButtonProps) {
  // Falsy entries are dropped. "social-facebook" gets two classes, `social` and `socialFacebook`.
  const classes = classNames(
    styles.root,
    variant === 'cta' && styles.cta,
    variant === 'secondary' && styles.secondary,
    variant === 'primary-settings' && styles.primarySettings,
    variant === 'secondary-settings' && styles.secondarySettings,
    variant === 'primary' && styles.primary,
    variant === 'text' && styles.text,
    variant === 'mobile-secondary' && styles.mobileSecondary,
    round && styles.round,
    loading && styles.loading,
    disabled && styles.disabled,
    jumbotron && styles.jumbotronButtons,
    (variant === 'social' || variant === 'social-facebook') && styles.social,
    variant === 'social-facebook' && styles.socialFacebook,
    className,
  );
  // The spinner hides the text, so text content becomes the label meanwhile. The spread follows
  // it, letting a caller's label win.
  return (
    <button
      aria-label={loading && typeof children === 'string' ? children : undefined}
      {...button}
      className={classes}
    >
      {loading ? <ProgressIndicator variant="circular" /> : children}
      {tooltip && <span className={styles.tooltip}>{tooltip}</span>}
    </button>
  );
}

/** The component under another name, which is also the name of its inputs. */
export const ButtonProps = Button;

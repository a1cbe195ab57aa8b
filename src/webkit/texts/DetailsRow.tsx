/*
 * Draws a label and beside it either the given children or a list of values separated by commas.
 * With a handler each value can be pressed, and without one it keeps the button role but is marked
 * as disabled.
 */
import classNames from 'classnames';
import { Fragment, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { pressable } from '../browser/pressable';
import styles from './DetailsRow.module.css';

interface DetailsRowProps {
  label: string;
  values?: string[];
  /** The values are translated by this and a full stop before them. */
  valueTranslationKey?: string;
  /** Takes a value as it was given. */
  onClick?: (value: string) => void;
  /** In place of the values. */
  children?: ReactNode;
}

/**
 * Lowers all but the first letter, so "STUNT_DOUBLE" becomes "Stunt_double"; an empty label stays
 * empty.
 */
const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/**
 * With a key of "mood", the value "Dark" is looked up as "mood.Dark" and shown as it is when there
 * is no such text. The handler still gets "Dark", whatever the language.
 */
export function DetailsRow({ label, values = [], valueTranslationKey, onClick, children }: DetailsRowProps) {
  const { t } = useTranslation();
  return (
    <div className={styles.root}>
      <div className={styles.title}>{capitalize(label)}</div>
      {children ?? (
        <div>
          {values.map((value, index) => (
            <Fragment key={index}>
              {index > 0 && ', '}
              <span
                className={classNames(styles.name, onClick && styles.clickable)}
                {...(onClick ? pressable(() => onClick(value)) : { role: 'button', 'aria-disabled': true })}
              >
                {valueTranslationKey ? t(`${valueTranslationKey}.${value}`, value) : value}
              </span>
            </Fragment>
          ))}
        </div>
      )}
    </div>
  );
}

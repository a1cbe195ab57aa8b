/*
 * Draws the translated "live" text in a span, adding the caller's class to its own so a parent can
 * restyle it.
 */
import classNames from 'classnames';
import { useTranslation } from 'react-i18next';
import styles from './LiveIndicator.module.css';

export function LiveIndicator({ className }: { className?: string }) {
  const { t } = useTranslation();
  return <span className={classNames(styles.liveIndicator, className)}>{t('common.live')}</span>;
}

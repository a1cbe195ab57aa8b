/*
 * Lays the action buttons out in one horizontal group, passing on all props but the class name of
 * the single buttons.
 */
import { HorizontalButtonGroup } from '../button/HorizontalButtonGroup';
import { ActionButtons, type ActionButtonsProps } from './ActionButtons';
import styles from './ActionButtonsGroup.module.css';

export const ActionButtonsGroup = (props: Omit<ActionButtonsProps, 'buttonClassName'>) => (
  <HorizontalButtonGroup className={styles.root}>
    <ActionButtons {...props} />
  </HorizontalButtonGroup>
);

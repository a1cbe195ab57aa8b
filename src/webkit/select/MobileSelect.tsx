/*
 * Shows a button that opens a list of options in a modal, for a choice by press or keyboard.
 * `MobileSelect` keeps only whether the list is open; the selected option belongs to the parent,
 * which learns of a choice through `onChange`. `OptionList` is mounted just while the list is
 * open, and its focus handling rests on that: mounting moves the focus in, unmounting gives it
 * back.
 */
import classNames from 'classnames';
import { type KeyboardEvent, type ReactNode, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { pressable } from '../browser/pressable';
import { Button } from '../button/Button';
import { ChevronDownIcon, DismissIcon } from '../icons';
import { Modal } from '../modal/Modal';
import styles from './MobileSelect.module.css';

export interface Option {
  label: string;
  /** Tells the options of a list apart. */
  value: string;
}

interface OptionListProps {
  label?: string;
  options: Option[];
  value?: Option | null;
  onChange: (option: Option) => void;
  onClose: () => void;
}

/**
 * The list's label and `onClose` are left out because `MobileSelect` supplies them itself.
 */
interface MobileSelectProps extends Omit<OptionListProps, 'label' | 'onClose'> {
  /** While nothing is selected. */
  defaultText?: string;
  /** Takes the place of the button's text. */
  labelIcon?: ReactNode;
  buttonClassName?: string;
}

/** What the keyboard can reach in the list: the cross and the options. */
const findStops = (list: HTMLElement | null) =>
  Array.from(list?.querySelectorAll<HTMLElement>('[tabindex]') ?? []);

function OptionList({ options, value, label, onChange, onClose }: OptionListProps) {
  const { t } = useTranslation();
  const dialog = useRef<HTMLDivElement>(null);

  // Remembers what had the focus before the list takes it, so the cleanup can return it there. The
  // empty dependencies matter: a second run would remember an element of the list itself.
  useEffect(() => {
    const before = document.activeElement as HTMLElement | null;
    // Relies on the cross standing before the options in the markup.
    const [cross, firstOption] = findStops(dialog.current);
    const selected = dialog.current?.querySelector<HTMLElement>('[aria-selected=true]');
    // The selected option comes first, then the first option, and the cross if the list is empty.
    (selected ?? firstOption ?? cross)?.focus();
    return () => before?.focus({ preventScroll: true });
  }, []);

  /** Tab and the arrow keys stay in the list. */
  function handleKey(event: KeyboardEvent) {
    const { key, shiftKey } = event;
    // Undefined for other keys, which keep their usual effect unless handled below.
    const step = { Tab: shiftKey ? -1 : 1, ArrowUp: -1, ArrowDown: 1 }[key];
    if (step) {
      event.preventDefault();
      const stops = findStops(dialog.current);
      // Wraps at both ends. With four stops, a step down from 3 gives 4 % 4 = 0, the cross; a step
      // up from 0 gives -1, which `at` reads as the last one.
      stops.at((stops.indexOf(event.target as HTMLElement) + step) % stops.length)?.focus();
    } else if (key === 'Escape') {
      // Keeps handlers further up, such as those of a surrounding dialog, from acting on the same
      // key.
      event.stopPropagation();
      onClose();
    }
  }

  return (
    <div ref={dialog} role="dialog" aria-modal aria-label={label} onKeyDown={handleKey}>
      <div className={styles.closeIconWrapper} {...pressable(onClose, { 'aria-label': t('common.close') })}>
        <DismissIcon className={styles.closeIcon} />
      </div>
      <div role="listbox" className={styles.options}>
        {options.map((option) => {
          const isSelected = option.value === value?.value;
          // Reports the choice before closing. Choosing the option that is already selected is
          // reported as well.
          const choose = () => {
            onChange(option);
            onClose();
          };
          return (
            <span
              key={option.value}
              className={classNames(styles.option, isSelected && styles.selected)}
              {...pressable(choose, { role: 'option', 'aria-selected': isSelected })}
            >
              {option.label}
            </span>
          );
        })}
      </div>
    </div>
  );
}

/** A select for small windows, whose options fill the page. */
export function MobileSelect({ defaultText, labelIcon, buttonClassName, ...list }: MobileSelectProps) {
  const [isOpen, setIsOpen] = useState(false);
  // Also names the dialog for screen readers, even where `labelIcon` hides the text on the button.
  const label = list.value?.label || defaultText;
  return (
    <div>
      <Button
        type="button"
        variant="secondary"
        data-testid="MobileSelect__button"
        aria-haspopup="listbox"
        aria-expanded={isOpen}
        className={classNames(styles.button, buttonClassName)}
        onClick={() => setIsOpen(true)}
      >
        {labelIcon || (
          <>
            <span className={styles.buttonText}>{label}</span>
            <ChevronDownIcon />
          </>
        )}
      </Button>
      {isOpen && (
        <Modal isOpen wrapperId="mobile-select" zIndex={200} className={styles.modal}>
          <OptionList {...list} label={label} onClose={() => setIsOpen(false)} />
        </Modal>
      )}
    </div>
  );
}

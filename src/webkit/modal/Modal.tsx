import classNames from 'classnames';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import { useModalStyles } from '../browser/browserWindow';
import styles from './Modal.module.css';

interface ModalProps {
  children?: ReactNode;
  isOpen: boolean;
  /** The id of the element that holds the content. One that the page has already is used as it is. */
  wrapperId: string;
  /** Pixels; this and what follows is for a wrapper that the modal makes. */
  marginTop?: number;
  zIndex?: number;
  className?: string;
  /** Where it is put; at the end of the page when absent. */
  parentEl?: Element | null;
}

export function Modal({ children, isOpen, wrapperId, marginTop, zIndex, className, parentEl }: ModalProps) {
  const [wrapper, setWrapper] = useState<Element>();
  useModalStyles(isOpen, wrapperId);

  useLayoutEffect(() => {
    if (!isOpen) return;
    const found = document.getElementById(wrapperId);
    if (found) {
      setWrapper(found);
      return () => setWrapper(undefined);
    }
    const made = document.createElement('div');
    made.id = wrapperId;
    made.className = classNames(styles.root, className);
    made.style.cssText = `${marginTop ? `margin-top: ${marginTop}px;` : ''}${zIndex ? `z-index: ${zIndex};` : ''}`;
    (parentEl ?? document.body).append(made);
    setWrapper(made);
    return () => {
      made.remove();
      setWrapper(undefined);
    };
  }, [isOpen, wrapperId, marginTop, zIndex, className, parentEl]);

  return isOpen && wrapper ? createPortal(children, wrapper) : null;
}

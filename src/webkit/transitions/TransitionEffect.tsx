import classNames from 'classnames';
import { type CSSProperties, type ReactNode, useRef } from 'react';
import { CSSTransition } from 'react-transition-group';

const DEFAULT_DURATION = 1000;

/** Milliseconds. */
type Timeout = number | { enter?: number; exit?: number };

interface Deviation {
  /** Up and down; sideways when absent. */
  vertical?: boolean;
  /** How far off the content begins to enter, and ends its exit. */
  enter: number;
  exit: number;
  /** Of both lengths, such as "px". */
  unit: string;
}

export interface TransitionEffectProps {
  children?: ReactNode;
  isOpen?: boolean;
  timeout?: Timeout;
  deviation?: Deviation;
  /** Removes the content once it is hidden. */
  unmountOnExit?: boolean;
  className?: string;
  /**
   * The classes of the phases `enter`, `enterActive`, `enterDone`, `exit`, `exitActive` and `exitDone`, and
   * `transitionStyle`, which is always there.
   */
  styles: Readonly<Record<string, string>>;
}

/** What the style rules read; a wrapper that comes back later has it too. */
function getProperties(timeout: Timeout, deviation?: Deviation) {
  const duration = (phase: 'enter' | 'exit') =>
    `${typeof timeout === 'number' ? timeout : timeout[phase] || DEFAULT_DURATION}ms`;
  const move = (phase: 'enter' | 'exit') =>
    deviation && `translate${deviation.vertical ? 'Y' : 'X'}(${deviation[phase]}${deviation.unit})`;
  return {
    '--enter-transition-duration': duration('enter'),
    '--exit-transition-duration': duration('exit'),
    '--enter-deviation': move('enter'),
    '--exit-deviation': move('exit'),
  } as CSSProperties;
}

/** Shows and hides its content by classes, between which the style rules animate. */
export function TransitionEffect({
  children,
  isOpen,
  timeout = DEFAULT_DURATION,
  deviation,
  unmountOnExit,
  className,
  styles,
}: TransitionEffectProps) {
  const wrapper = useRef<HTMLDivElement>(null);
  const { transitionStyle, ...phases } = styles;
  return (
    <CSSTransition
      nodeRef={wrapper}
      in={isOpen}
      timeout={timeout}
      unmountOnExit={unmountOnExit}
      classNames={phases}
    >
      <div
        ref={wrapper}
        className={classNames(transitionStyle, className)}
        style={getProperties(timeout, deviation)}
      >
        {children}
      </div>
    </CSSTransition>
  );
}

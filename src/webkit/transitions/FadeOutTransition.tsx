/*
 * Runs `TransitionEffect` with the classes of the fade, open by default and removed after its exit
 * unless told otherwise.
 */
import fade from './fade.module.css';
import { TransitionEffect, type TransitionEffectProps } from './TransitionEffect';

type FadeOutTransitionProps = Omit<TransitionEffectProps, 'styles' | 'deviation'>;

export function FadeOutTransition({
  isOpen = true,
  unmountOnExit = true,
  ...transition
}: FadeOutTransitionProps) {
  return <TransitionEffect {...transition} isOpen={isOpen} unmountOnExit={unmountOnExit} styles={fade} />;
}

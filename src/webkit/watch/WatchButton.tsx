/*
 * Draws the main button of a jumbotron with the text that fits the decision it is given, or
 * nothing when no button is wanted. The decision is made by the caller, and progress matters only
 * when it is to watch.
 */
import type { MouseEventHandler } from 'react';
import { ButtonToDisplay } from '@/common/watchButton';
import { Button } from '../button/Button';
import { PlayIcon } from '../icons';

interface WatchButtonProps {
  /** Decides the text; nothing is drawn without it. */
  buttonToDisplay?: ButtonToDisplay;
  onClick?: MouseEventHandler<HTMLButtonElement>;
  watchText?: string;
  continueWatchingText?: string;
  finishedText?: string;
  upgradeToWatchText?: string;
  signInToWatchText?: string;
  isContinueWatching?: boolean;
  isFinished?: boolean;
}

export function WatchButton({
  buttonToDisplay,
  onClick,
  watchText,
  continueWatchingText,
  finishedText,
  upgradeToWatchText,
  signInToWatchText,
  isContinueWatching,
  isFinished,
}: WatchButtonProps) {
  const { WATCH, UPGRADE_TO_WATCH, SIGN_IN_TO_WATCH } = ButtonToDisplay;
  const startedText = isContinueWatching ? continueWatchingText : watchText;
  // For watching, finished comes first, then continued, then the plain text: with both flags set
  // the result is `finishedText`.
  const texts: Partial<Record<ButtonToDisplay, string>> = {
    [WATCH]: isFinished ? finishedText : startedText,
    [UPGRADE_TO_WATCH]: upgradeToWatchText,
    [SIGN_IN_TO_WATCH]: signInToWatchText,
  };
  // Looks for the key and not for its text, so a decision outside the table draws nothing, while a
  // known one whose text wasn't passed still gives a button.
  if (!buttonToDisplay || !(buttonToDisplay in texts)) return null;
  return (
    <Button jumbotron variant="primary" onClick={onClick}>
      {texts[buttonToDisplay]}
      {buttonToDisplay === WATCH && <PlayIcon />}
    </Button>
  );
}

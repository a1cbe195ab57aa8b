/*
 * Draws the like and dislike buttons of a title. The rating is not kept here: each render asks
 * `likeActions` for the record of the asset, takes the pressed state from it and sends clicks back
 * to its functions. The buttons change only when a later render gets a record with another status.
 */
import type { MouseEvent } from 'react';
import { useTranslation } from 'react-i18next';
import type { Asset } from '@/common/asset';
import { useWindowSize } from '../browser/browserWindow';
import { Button, type ButtonProps } from '../button/Button';
import { ThumbDownFilledIcon, ThumbDownIcon, ThumbUpFilledIcon, ThumbUpIcon } from '../icons';
import styles from './actions.module.css';
import { keepClick } from './keepClick';
import { VerticalStack } from './VerticalStack';

/** How the viewer rates a title. `like` and `dislike` also replace a rating of the other kind. */
export interface LikeRecord {
  /**
   * Any other text, or none, counts as unrated, and neither button is pressed.
   */
  likeStatus?: 'LIKE' | 'DISLIKE' | (string & {});
  like: () => void;
  dislike: () => void;
  removeLike: () => void;
}

/**
 * Called during the render with the asset's id. Undefined leaves both buttons drawn but unpressed.
 */
export type LikeActions = (assetId: string) => LikeRecord | undefined;

interface LikeButtonsProps extends ButtonProps {
  asset: Asset;
  likeActions?: LikeActions;
  /** Of each button with its caption. */
  wrapperClassName?: string;
}

export function LikeButtons({ asset, likeActions, wrapperClassName, ...button }: LikeButtonsProps) {
  const { t } = useTranslation();
  const { isTabletWindowSize } = useWindowSize();
  const record = likeActions?.(asset.id);
  const isLiked = record?.likeStatus === 'LIKE';
  const isDisliked = record?.likeStatus === 'DISLIKE';

  /** Without a record this click goes on to whatever is around the button. */
  function handleLike(event: MouseEvent) {
    if (!record) return;
    keepClick(event);
    // A click on the pressed button takes the rating back.
    if (isLiked) record.removeLike();
    else record.like();
  }

  function handleDislike(event: MouseEvent) {
    keepClick(event);
    // With the status 'LIKE' this calls `dislike` directly, without `removeLike` first, since
    // `dislike` replaces the other rating.
    if (isDisliked) record?.removeLike();
    else record?.dislike();
  }

  // The tooltip is left out where the caption already shows the text. The aria-label stays in both
  // cases, as the button itself holds only an icon.
  const look = (text: string, isPressed: boolean) =>
    ({
      round: true,
      variant: 'secondary',
      'aria-label': text,
      'aria-pressed': isPressed,
      tooltip: isTabletWindowSize ? undefined : text,
    }) as const;
  const caption = (text: string) => isTabletWindowSize && <p className={styles.text}>{text}</p>;

  const [likeText, dislikeText] = [t('common.like'), t('common.dontLike')];
  // In both buttons the order of the props decides: those of the caller follow the look and the
  // click handler and so replace them, an `onClick` included, while the test id comes last and
  // can't be replaced.
  return (
    <>
      <VerticalStack className={wrapperClassName}>
        <Button {...look(likeText, isLiked)} onClick={handleLike} {...button} data-testid="LikeButtons__Like">
          {isLiked ? <ThumbUpFilledIcon /> : <ThumbUpIcon />}
        </Button>
        {caption(likeText)}
      </VerticalStack>
      <VerticalStack className={wrapperClassName}>
        <Button
          {...look(dislikeText, isDisliked)}
          onClick={handleDislike}
          {...button}
          data-testid="LikeButtons__Dislike"
        >
          {isDisliked ? <ThumbDownFilledIcon /> : <ThumbDownIcon />}
        </Button>
        {caption(dislikeText)}
      </VerticalStack>
    </>
  );
}

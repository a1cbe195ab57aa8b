/*
 * Lays a picture and a trailer in one place and shows one or the other. The parent owns the flag
 * for the picture; an effect here reports, from the video file, what that flag should be. The
 * picture fades out through a transition, while the trailer is mounted as soon as it can play and
 * stays hidden by a class until the flag drops.
 */
import classNames from 'classnames';
import { type ComponentType, useEffect } from 'react';
import type { AssetContent } from '@/common/asset';
import { Picture } from '../Picture';
import { FadeOutTransition } from '../transitions/FadeOutTransition';
import styles from './VideoContainer.module.css';

/** The website's player for trailers. */
export type VideoPlayerComponent = ComponentType<{
  videoFile: AssetContent;
  assetId: string;
  /** Tells the players of a page apart. */
  playerId?: string;
  jumbotron: boolean;
}>;

interface VideoContainerProps {
  showImage?: boolean;
  /** Told whether the picture should show. */
  toggleShowImage?: (isShown: boolean) => void;
  imageUrl?: string;
  videoFile?: AssetContent;
  /** Lies over the trailer. */
  logo?: { url: string };
  playerId?: string;
  VideoPlayerComponent?: VideoPlayerComponent;
  /**
   * False keeps the picture open whatever the flag says. Undefined leaves the picture to the flag,
   * but the trailer is still not mounted.
   */
  canPlayTrailer?: boolean;
  assetId?: string;
  jumbotron?: boolean;
}

/** A picture that gives way to a trailer. */
export function VideoContainer({
  showImage,
  toggleShowImage,
  imageUrl,
  videoFile,
  logo,
  playerId,
  VideoPlayerComponent,
  canPlayTrailer,
  assetId,
  jumbotron = false,
}: VideoContainerProps) {
  // Runs after the first draw and whenever the file or the callback changes. With a video it
  // reports false, without one true, so the picture returns when the video goes. The callback
  // should keep its identity, or the effect runs again on each draw.
  useEffect(() => {
    toggleShowImage?.(!videoFile?.video);
  }, [toggleShowImage, videoFile]);

  return (
    <>
      <FadeOutTransition
        className={styles.backgroundTransition}
        isOpen={canPlayTrailer === false || Boolean(showImage)}
      >
        {imageUrl && (
          <div data-testid="VideoContainer__image" className={styles.imageWrapper}>
            <div className={styles.imageGradient} />
            <Picture src={imageUrl} alt="" className={styles.image} />
          </div>
        )}
      </FadeOutTransition>
      {videoFile?.video && VideoPlayerComponent && canPlayTrailer && assetId ? (
        <div
          data-testid="VideoContainer__videoContainer"
          className={classNames(styles.video, showImage && styles.hidden, jumbotron && styles.videoJumbotron)}
        >
          <div className={styles.imageGradient} />
          <VideoPlayerComponent
            videoFile={videoFile}
            assetId={assetId}
            playerId={playerId}
            jumbotron={jumbotron}
          />
          {logo && <img src={logo.url} alt="logo" className={styles.logo} />}
        </div>
      ) : null}
    </>
  );
}

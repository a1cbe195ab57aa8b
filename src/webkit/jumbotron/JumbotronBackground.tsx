import classNames from 'classnames';
import { useEffect, useState } from 'react';
import type { AssetContent } from '@/common/asset';
import { useUniquePlayerId } from '../browser/browserWindow';
import styles from './JumbotronBackground.module.css';
import { VideoContainer, type VideoPlayerComponent } from './VideoContainer';

interface JumbotronBackgroundProps {
  image?: string;
  video?: AssetContent;
  VideoPlayerComponent?: VideoPlayerComponent;
  canPlayTrailer?: boolean;
  /** Told the id of the trailer's player, when there is one. */
  onPlayerId?: (playerId: string) => void;
  assetId?: string;
  className?: string;
}

export function JumbotronBackground({
  image,
  video,
  VideoPlayerComponent,
  canPlayTrailer,
  onPlayerId,
  assetId,
  className,
}: JumbotronBackgroundProps) {
  const [showImage, setShowImage] = useState(true);
  const playerId = useUniquePlayerId();
  // The picture gives way to nothing but a trailer that really plays.
  const isPlayable = Boolean(video?.video && VideoPlayerComponent && canPlayTrailer && assetId);

  useEffect(() => {
    if (isPlayable) onPlayerId?.(playerId);
  }, [isPlayable, onPlayerId, playerId]);

  return (
    <>
      <div
        className={classNames(styles.background, styles.backgroundTransition)}
        // Seen until the trailer's first frame is there, which may never come.
        style={isPlayable && image ? { backgroundImage: `url(${JSON.stringify(image)})` } : undefined}
      >
        <VideoContainer
          showImage={showImage}
          toggleShowImage={setShowImage}
          imageUrl={image}
          videoFile={video}
          playerId={playerId}
          VideoPlayerComponent={VideoPlayerComponent}
          canPlayTrailer={isPlayable}
          assetId={assetId}
          jumbotron
        />
      </div>
      <div className={classNames(styles.shadow, className)} />
    </>
  );
}

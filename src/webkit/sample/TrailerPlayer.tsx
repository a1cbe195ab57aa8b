/*
 * Plays a trailer in a muted, looping video element through shaka, and switches its sound from a
 * separate button. The two components share no state, only `playerId`: the player sets it as the
 * element's id and the button looks the element up by it.
 */
import { type ComponentProps, useEffect, useRef, useState } from 'react';
import shaka from 'shaka-player';
import { Button } from '../index';
import type { VideoPlayerComponent } from '../jumbotron/VideoContainer';

/** A website's player: the kit only gives it a place and the trailer's record. */
export function TrailerPlayer({ videoFile, playerId }: ComponentProps<VideoPlayerComponent>) {
  const element = useRef<HTMLVideoElement>(null);
  const { url } = videoFile.video as { url: string };

  useEffect(() => {
    const player = new shaka.Player();
    // A page that is left takes the element away while the trailer still loads.
    const loading = player
      .attach(element.current!)
      .then(() => player.load(url))
      .catch(() => {});
    // Waits for attaching and loading to settle before destroying the player. The `catch` above
    // turns a failure into a normal end, so the player is destroyed then too.
    return () => {
      loading.then(() => player.destroy());
    };
  }, [url]);

  return <video ref={element} id={playerId} autoPlay muted loop playsInline />;
}

export function TrailerSound({ playerId }: { playerId: string }) {
  // Has to start as true to agree with the `muted` attribute of the video.
  const [isMuted, setIsMuted] = useState(true);
  function toggle() {
    const video = document.getElementById(playerId);
    if (!(video instanceof HTMLVideoElement)) return;
    video.muted = !isMuted;
    setIsMuted(!isMuted);
  }
  const text = isMuted ? 'Sound on' : 'Sound off';
  return (
    <Button round variant="secondary" aria-label={text} onClick={toggle}>
      <svg aria-hidden width="24" viewBox="0 0 24 24" fill="none" stroke="white" strokeWidth="1.75">
        <path
          d={`M4 9.75h3l4.5-4v12.5l-4.5-4H4z ${isMuted ? 'M15.5 9.75l4.5 4.5M20 9.75l-4.5 4.5' : 'M15 9a4 4 0 0 1 0 6'}`}
        />
      </svg>
    </Button>
  );
}

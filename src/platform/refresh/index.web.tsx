/*
 * Adds pull to refresh to a scrolling element on touch screens. Touch listeners on the parent
 * element follow the finger and move a disc by writing its styles directly, without a render for
 * each move. React sets the disc's place only when `refreshing` changes: resting in sight while it
 * is true, above the edge otherwise. Letting go after a long enough pull calls `onRefresh`, and it
 * is up to the caller to set `refreshing`.
 */
import { type CSSProperties, useEffect, useRef } from 'react';
import { ActivityIndicator } from 'react-native';
import { useEffectEvent } from '@/common/useEffectEvent';
import type { PullToRefreshProps } from './types';

const size = 40;
/**
 * The disc's own height and 8 pixels more for its shadow: -48.
 */
const hidden = -size - 8;
const resting = 16;
const furthest = 72;
/**
 * Measured in pulled distance, which is half the finger's way: the finger must go 80 pixels.
 */
const enough = 40;

/**
 * Sticky and without height, the lane stays at the top of the list and takes no room from the
 * rows; touches go through it.
 */
const lane: CSSProperties = {
  position: 'sticky',
  top: 0,
  height: 0,
  zIndex: 1,
  display: 'flex',
  justifyContent: 'center',
  pointerEvents: 'none',
};

const disc: CSSProperties = {
  width: size,
  height: size,
  flexShrink: 0,
  display: 'grid',
  placeItems: 'center',
  borderRadius: size / 2,
  backgroundColor: '#26282e',
  boxShadow: '0 4px 12px rgba(0, 0, 0, 0.4)',
};

const sliding = 'transform 200ms ease-out, opacity 200ms';
const slideTo = (distance: number) => `translateY(${distance}px)`;

/** Stands as the first child in its list's scrolling element, which it watches for pulls. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  progressViewOffset = 0,
  tintColor = 'white',
  testID,
}: PullToRefreshProps) {
  const laneRef = useRef<HTMLDivElement>(null);
  const discRef = useRef<HTMLDivElement>(null);

  // Calls the latest `onRefresh`, so a new callback doesn't make the effect listen anew in the
  // middle of a pull.
  const refresh = useEffectEvent(() => onRefresh?.());

  useEffect(() => {
    const scroller = laneRef.current?.parentElement;
    const indicator = discRef.current;
    // No pull can begin during a refresh; the effect runs again when it ends.
    if (!scroller || !indicator || refreshing) return;

    let start: Touch | undefined;
    // Zero means that no pull is under way; `move` and `end` both rely on it.
    let pulled = 0;

    const begin = ({ touches }: TouchEvent) => {
      // Only one finger on a list that stands at its top can begin a pull. At or below zero,
      // because Safari's bounce gives negative positions.
      start = touches.length === 1 && scroller.scrollTop <= 0 ? touches[0] : undefined;
    };
    const move = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch) return;
      const down = touch.clientY - start.clientY;
      // Once the browser scrolls by itself, the event can't be cancelled any more.
      const isScrolling = !event.cancelable || scroller.scrollTop > 0;
      // This is decided just until the pull begins: the finger must go down, and further down than
      // sideways.
      if (pulled === 0 && (isScrolling || down <= Math.abs(touch.clientX - start.clientX))) return;
      // Keeps the browser from scrolling, or from its own pull to refresh, along with the disc.
      event.preventDefault();
      // A finger 100 pixels down gives 50 and puts the disc at 2; from 144 on it stays at 72. At
      // least 1, so that a finger going back up doesn't end the pull.
      pulled = Math.max(1, Math.min(down / 2, furthest));
      // With the transition on, the disc would lag behind the finger.
      indicator.style.transition = '';
      indicator.style.transform = slideTo(hidden + pulled);
      indicator.style.opacity = '1';
    };
    const end = () => {
      if (pulled === 0) return;
      // React sees no change in its own transition style and wouldn't put it back.
      indicator.style.transition = sliding;
      indicator.style.transform = slideTo(hidden);
      indicator.style.opacity = '0';
      // The disc is sent away first; if the caller then sets `refreshing`, the render brings it
      // back to its resting place.
      if (pulled >= enough) refresh();
      pulled = 0;
      start = undefined;
    };

    scroller.addEventListener('touchstart', begin, { passive: true });
    // Browsers may take touch listeners for passive, and in those `preventDefault` does nothing.
    scroller.addEventListener('touchmove', move, { passive: false });
    scroller.addEventListener('touchend', end);
    scroller.addEventListener('touchcancel', end);
    return () => {
      scroller.removeEventListener('touchstart', begin);
      scroller.removeEventListener('touchmove', move);
      scroller.removeEventListener('touchend', end);
      scroller.removeEventListener('touchcancel', end);
    };
  }, [refreshing]);

  return (
    <div ref={laneRef} aria-hidden style={{ ...lane, top: progressViewOffset }} data-testid={testID}>
      <div
        ref={discRef}
        style={{
          ...disc,
          transition: sliding,
          transform: slideTo(refreshing ? resting : hidden),
          opacity: refreshing ? 1 : 0,
        }}
      >
        <ActivityIndicator color={tintColor} animating={refreshing} hidesWhenStopped={false} />
      </div>
    </div>
  );
}

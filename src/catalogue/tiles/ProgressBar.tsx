/*
 * Draws how far a title has been watched, as a thin bar with an optional text beside it. The last
 * complete pair of duration and position is kept in a ref, and both the bar and the text are
 * worked out from that pair, so they can't disagree. Screen readers get the same text as the bar's
 * label, even when it isn't shown.
 */
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { calculateWatchingPercent } from '@/common/duration';
import { useIsTablet } from '@/platform/device';
import { StyledText } from '@/ui/theme/StyledText';
import { useTheme } from '@/ui/theme/useTheme';
import { describeProgress } from './describeProgress';

interface ProgressBarProps {
  /** Seconds, like `progress`. */
  duration?: number;
  progress?: number;
  showTime?: boolean;
  /**
   * Sets the width of the bar: 80 for a poster, 200 for details.
   */
  type: 'poster' | 'details';
}

const HEIGHT = 1;
/**
 * Used by the row's margins and by the room reported to tiles, which makes 10 + 1 = 11 on a phone
 * and 21 on a tablet.
 */
const SPACE = 10;
/** What the bar adds to a tile. */
export const useProgressBarRoom = () => SPACE + HEIGHT + (useIsTablet() ? SPACE : 0);

const looks = {
  row: { flexDirection: 'row', alignItems: 'center', marginTop: SPACE },
  tabletRow: { marginBottom: SPACE },
  bar: { height: HEIGHT, borderRadius: 1, overflow: 'hidden' },
  time: { width: '30%', marginLeft: 10 },
  timeText: { fontSize: 12, lineHeight: 16 },
} as const;

export function ProgressBar({ duration, progress, showTime, type }: ProgressBarProps) {
  const isTablet = useIsTablet();
  const { t } = useTranslation();
  const colors = useTheme()?.colors;

  // While the position is loaded again the bar stays as it was.
  const known = useRef({ duration: 0, progress: 0 });
  // A missing or zero value on either side leaves the old pair in place.
  if (duration && progress) known.current = { duration, progress };
  // Capped, so that a position past the end can't go beyond the declared maximum of 100.
  const percent = Math.min(calculateWatchingPercent(known.current) ?? 0, 100);
  const text = describeProgress(t, known.current.progress, known.current.duration);

  return (
    <View style={[looks.row, isTablet && looks.tabletRow]}>
      <View
        accessible
        role="progressbar"
        aria-label={text}
        aria-valuenow={percent}
        aria-valuemin={0}
        aria-valuemax={100}
        style={[looks.bar, { width: type === 'poster' ? 80 : 200, backgroundColor: colors?.white10 }]}
      >
        <View style={{ height: HEIGHT, width: `${percent}%`, backgroundColor: colors?.base }} />
      </View>
      {showTime && (
        <View style={looks.time}>
          <StyledText style={[looks.timeText, { color: colors?.white60 }]}>{text}</StyledText>
        </View>
      )}
    </View>
  );
}

/*
 * Draws a grey pill with a red dot and the word Live.
 */
import { View } from 'react-native';
import { StyledText } from '@/ui/theme/StyledText';
import { createStyles } from '@/ui/theme/useTheme';

const DOT = 7;

/**
 * The line of 19 and two paddings of 2 make 23, the height of the timeline's row of times; the
 * radius of 12 is over half of that, so the ends are round.
 */
const style = createStyles({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: 'rgba(120, 120, 120, 0.5)',
  },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: '#ff3b30' },
  text: { fontSize: 13, lineHeight: 19 },
});

export const LiveBadge = () => (
  <View style={style.pill}>
    <View style={style.dot} />
    <StyledText weight="bold" style={style.text}>
      Live
    </StyledText>
  </View>
);

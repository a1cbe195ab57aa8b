/*
 * Draws one option of a poll: a pressable row with a bar for its share of the votes, and below it
 * a button with the vote count. Two marks are kept apart: `isPicked` is the local choice, and
 * `option.isSelected` is the vote the service knows. Either one gives the row its border and its
 * checked state, but only a pick shows the tick. A press on the row goes to the parent through
 * `onPress`, while the count opens the results through `poll.openResults`.
 */
import { StyleSheet, View } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { PollType } from '../../client/served';
import { STYLES, themeColors } from '../../client/theme';
import type { CXAttachmentMetaViewData, CXPollOption } from '../../store/records';
import { CXIcon } from '../kit/CXIcon';
import { CXText } from '../kit/CXText';
import type { Poll } from './usePoll';

interface PollOptionProps {
  option: CXPollOption;
  /**
   * When `disabled` is set the row takes no press and the count is hidden; `usePoll` also blanks
   * the votes in the options it returns.
   */
  item: CXAttachmentMetaViewData & { disabled?: boolean };
  poll: Poll;
  /** Chosen here, and not sent yet. */
  isPicked: boolean;
  /** Whoever added it, where members may. */
  addedBy?: string;
  onPress(): void;
}

const looks = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 14,
    gap: 10,
    borderRadius: 8,
    borderWidth: 1,
    overflow: 'hidden',
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0 },
  texts: { flex: 1 },
  label: { fontSize: 14, lineHeight: 20 },
  addedBy: { fontSize: 11, lineHeight: 16 },
  tick: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  count: { marginTop: 4, marginLeft: 5, fontSize: 12, lineHeight: 17 },
});

/**
 * A colour from `$POLL_STYLE` wins; otherwise one is built from the theme's hue. With hue 220 in
 * the dark theme, an own option gets `hsl(220, 64%, 51%)` and another `hsl(220, 13%, 44%)`.
 */
function fillColor(isOwn: boolean) {
  const { $POLL_STYLE: style, $IS_DARK_THEME: isDark, $HUE: hue } = STYLES;
  if (isOwn) return style.pollOptionSelectedColor ?? `hsl(${hue}, 64%, ${isDark ? 51 : 91}%)`;
  return style.pollOptionOtherColor ?? `hsl(${hue}, ${isDark ? '13%, 44%' : '23%, 92%'})`;
}

export function PollOption({ option, item, poll, isPicked, addedBy, onPress }: PollOptionProps) {
  const { text, secondaryText, primary } = themeColors();
  const { $POLL_STYLE: style } = STYLES;
  // While a vote is being changed, `usePoll` hands over options with `isSelected` false, so the
  // former vote is marked through `isPicked` alone.
  const isOwn = !!option.isSelected;
  const voteCount = option.voteCount ?? 0;
  // While the poll runs, `toShowResults` is enough. After the end, an INSTANT poll keeps the count
  // on its options, but another type keeps it only on the option the viewer voted for.
  const showsCount =
    !item.disabled &&
    item.toShowResults &&
    (!poll.hasPollEnded || item.pollType === PollType.INSTANT || isOwn);
  // For the border. Without a configured colour it falls back to `primary`, not to the hue that
  // `fillColor` uses for the bar.
  const ownColor = style.pollOptionSelectedColor ?? primary;
  // Used only for options that are not the viewer's own; a count of zero takes the empty style.
  const otherTextStyle = voteCount ? style.pollOptionOtherTextStyles : style.pollOptionEmptyTextStyles;

  // The bar precedes the texts so that it lies behind them, and the row's hidden overflow cuts it
  // to the rounded corners. A share of 100 gives a width of 99%, a missing one 0%. The count has a
  // touch area outside the row's, so pressing it opens the results without picking the option.
  return (
    <View>
      <TouchArea
        accessibilityRole={poll.isMultiChoice ? 'checkbox' : 'radio'}
        accessibilityState={{ checked: isPicked || isOwn }}
        accessibilityLabel={option.text}
        testID="Poll__OptionItem"
        disabled={item.disabled}
        onPress={onPress}
        style={({ pressed }) => [
          looks.row,
          { borderColor: isPicked || isOwn ? ownColor : '#80808080' },
          pressed && { opacity: 0.5 },
        ]}
      >
        {voteCount > 0 && (
          <View
            style={[
              looks.fill,
              // Never quite full, so that the edge stays.
              { width: `${Math.min(99, option.percentage ?? 0)}%`, backgroundColor: fillColor(isOwn) },
            ]}
          />
        )}
        <View style={looks.texts}>
          <CXText
            selectable={false}
            maxLines={2}
            textStyle={[
              looks.label,
              { color: text },
              isOwn ? style.pollOptionSelectedTextStyles : otherTextStyle,
            ]}
          >
            {option.text}
          </CXText>
          {!!addedBy && (
            <CXText
              selectable={false}
              maxLines={1}
              textStyle={[looks.addedBy, { color: secondaryText }, style.pollOptionAddedByTextStyles]}
            >
              {`Added by ${addedBy}`}
            </CXText>
          )}
        </View>
        {isPicked && (
          <View style={[looks.tick, { backgroundColor: primary }]}>
            <CXIcon drawing="Check" color="white" width={15} height={15} />
          </View>
        )}
      </TouchArea>
      {showsCount && (
        <TouchArea
          accessibilityRole="button"
          testID="Poll__VotesButton"
          hitSlop={6}
          onPress={() => poll.openResults(option.text)}
          style={{ alignSelf: 'flex-start' }}
        >
          <CXText
            selectable={false}
            textStyle={[looks.count, { color: secondaryText }, style.votesCountStyles]}
          >
            {`${voteCount} ${voteCount > 1 ? 'votes' : 'vote'}`}
          </CXText>
        </TouchArea>
      )}
    </View>
  );
}

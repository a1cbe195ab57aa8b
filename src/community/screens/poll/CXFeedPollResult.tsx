/*
 * Shows a poll's results as a row of tabs over the voters of the chosen option. The route brings
 * the options and the text of the one to open first; from then on the index held here decides. One
 * Map lives as long as this screen: Voters writes the pages it gets into it and finds them there
 * when its tab is chosen again.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchArea } from '@/platform/touchArea';
import { POLL_RESULT_TEXT } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import type { CXPollOption } from '../../store/records';
import { CXHeader } from '../../views/header/CXHeader';
import { CXText } from '../../views/kit/CXText';
import type { FeedScreenProps } from '../routes';
import { type LoadedVoters, Voters } from './Voters';

/**
 * Few tabs share the full width, since row and tab both grow. With minWidth 110 four tabs need at
 * least 440 points, so on a narrower screen the row scrolls.
 */
const looks = StyleSheet.create({
  tabs: { flexGrow: 0, borderBottomWidth: StyleSheet.hairlineWidth },
  row: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    minWidth: 110,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderBottomWidth: 2,
  },
  label: { maxWidth: 160, fontSize: 14, lineHeight: 20, textAlign: 'center' },
});

/** Who has voted for what, a tab for each option. */
export function CXFeedPollResult({ navigation, route }: FeedScreenProps<'PollResult'>) {
  const { pollId, screen, tabsValueArr: options = [] } = route.params;
  const { top } = useSafeAreaInsets();
  // The route names the option by its text, not its id. Of two options with equal texts the first
  // is opened, and an unknown text gives -1, which becomes tab 0 below.
  const first = options.findIndex(({ text }) => text === screen);
  const [index, setIndex] = useState(Math.max(0, first));
  // Undefined when the route brought no options; then only the header and an empty row of tabs are
  // drawn.
  const chosen = options[index];
  // Back on a tab its voters are there.
  const [loaded] = useState(() => new Map<string, LoadedVoters>());
  // The key mounts a new Voters for another option, so its status starts afresh and can't carry
  // one option's failure over to the next.
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: themeColors().background }}>
      <CXHeader heading={POLL_RESULT_TEXT} showBackArrow onBackPress={() => navigation.goBack()} />
      <OptionTabs options={options} index={index} onChoose={setIndex} />
      {chosen && <Voters key={chosen.id} pollId={pollId} optionId={chosen.id} loaded={loaded} />}
    </View>
  );
}

interface OptionTabsProps {
  options: CXPollOption[];
  index: number;
  onChoose(index: number): void;
}

function OptionTabs({ options, index, onChoose }: OptionTabsProps) {
  const { primary, separator } = themeColors();
  const scroller = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={scroller}
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={[looks.tabs, { borderColor: separator }]}
      contentContainerStyle={looks.row}
    >
      {options.map(({ id, text, voteCount = 0 }, place) => {
        const isChosen = place === index;
        const color = isChosen ? primary : STYLES.$COLORS.MSG;
        const label = [looks.label, { color, fontFamily: STYLES.$FONT_TYPES.MEDIUM }];
        return (
          <TouchArea
            key={id}
            accessibilityRole="tab"
            accessibilityState={{ selected: isChosen }}
            testID="Poll__ResultsTab"
            onPress={() => onChoose(place)}
            onLayout={({ nativeEvent }) => {
              // Brings the tab opened first into view. One laid out at x 330 scrolls the row to
              // 290, which leaves 40 points of its neighbour visible. Choosing changes colours but
              // no sizes, so a tap doesn't move the row.
              if (isChosen) scroller.current?.scrollTo({ x: nativeEvent.layout.x - 40, animated: false });
            }}
            style={[looks.tab, { borderColor: isChosen ? primary : 'transparent' }]}
          >
            <CXText selectable={false} textStyle={label}>
              {String(voteCount)}
            </CXText>
            <CXText selectable={false} maxLines={1} textStyle={label}>
              {text}
            </CXText>
          </TouchArea>
        );
      })}
    </ScrollView>
  );
}

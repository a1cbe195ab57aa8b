/*
 * Shows the feed's topic filter as a row of chips that scrolls sideways. The chosen ids come from
 * the filter and their names from the store's topics; a press on a chosen one dispatches the
 * filter without it, and the first chip opens the topic screen. The row keeps no state of its own,
 * so a change shows once the store has it.
 */
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { READABLE_WIDTH } from '../../client/layout';
import { FeedScreenNames } from '../../client/screenNames';
import { themeColors } from '../../client/theme';
import { autoPlayPostVideo } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import { CXButton } from '../../views/kit/CXButton';
import { useTopicFilter } from './topicFilter';
import { useUniversalFeed } from './UniversalFeedContext';

/**
 * A ScrollView grows by default, and in a column it would take height from the list; the bar is
 * held to the height of its chips.
 */
const looks = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  chips: { flexGrow: 1, gap: 8, paddingVertical: 8 },
  chip: { minHeight: 36, gap: 6, paddingHorizontal: 12, borderRadius: 18 },
  chipText: { fontSize: 14 },
});

const EDGE = 16;
const icon = { width: 16, height: 16 };

/** The topics that the feed is narrowed to. A press on one lets it go; the first chip leads to all of them. */
export function CXFilterTopics() {
  const dispatch = useAppDispatch();
  const { navigation } = useUniversalFeed();
  const { width } = useWindowDimensions();
  // The chips begin where the readable column does, yet can scroll on to the window's edges. Were
  // READABLE_WIDTH 600, a window of 1000 would give 200, and one of 400 gives 0 instead of -100.
  const beside = Math.max(0, (width - READABLE_WIDTH) / 2);
  const chosen = useTopicFilter();
  const topics = useAppSelector(({ feed }) => feed.topics);
  const { background, text, secondaryText } = themeColors();
  const chip = [looks.chip, { borderColor: secondaryText }];
  const chipText = [looks.chipText, { color: text }];

  // Sends a new array and leaves the present one unchanged. Without 'a', ['a', 'b'] becomes ['b'];
  // after the last one the list is empty and the first chip reads All Topics.
  const letGo = (topic: string) =>
    dispatch({
      type: 'SELECTED_TOPICS_FOR_UNIVERSAL_FEED_SCREEN',
      body: { topics: chosen.filter((id) => id !== topic) },
    });

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[looks.bar, { backgroundColor: background }]}
      contentContainerStyle={[looks.chips, { paddingHorizontal: beside + EDGE }]}
    >
      <CXButton
        testID="Feed__TopicsButton"
        icon={{ drawing: 'Filter', ...icon }}
        text={{ children: chosen.length ? 'Topics' : 'All Topics', textStyle: chipText }}
        onTap={() => {
          dispatch(autoPlayPostVideo(''));
          navigation.navigate(FeedScreenNames.TOPIC_FEED);
        }}
        hitSlop={5}
        buttonStyle={chip}
      />
      {chosen.map((id) => {
        // A topic that the store doesn't hold still gets a chip, so that it can be let go.
        const { name = 'Topic' } = topics[id] ?? {};
        return (
          <CXButton
            key={id}
            accessibilityLabel={`Without ${name}`}
            testID="Feed__TopicItem"
            icon={{ drawing: 'Close', ...icon }}
            placement="end"
            text={{ children: name, textStyle: chipText }}
            onTap={() => letGo(id)}
            hitSlop={5}
            buttonStyle={chip}
          />
        );
      })}
    </ScrollView>
  );
}

/*
 * Shows a list of topics to tick and hands the choice to whichever screen lies below: the
 * universal feed gets a filter, the post form gets its topics. The choice lives in local state
 * until the apply button writes it to the store; going back with the header's arrow drops it. Rows
 * come from `useTopicList`, which searches and loads by page, and each press goes through
 * `chooseTopic`. The header owns no state, so the search text is kept here and passed to both
 * header and list.
 */
import { useNavigation, useNavigationState } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchArea } from '@/platform/touchArea';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { READABLE_WIDTH } from '../../client/layout';
import { FeedScreenNames } from '../../client/screenNames';
import type { CXTopic } from '../../client/served';
import { STYLES, themeColors } from '../../client/theme';
import { useFeedStore } from '../../store/ContextProvider';
import { pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXText } from '../../views/kit/CXText';
import { styledIcon } from '../../views/kit/styledIcon';
import { ALL_TOPICS, selectTopicFilter } from '../feed/topicFilter';
import { NoContent } from '../NoContent';
import type { FeedNavigation } from '../routes';
import { chooseTopic } from './chooseTopic';
import { TopicHeader } from './TopicHeader';
import { useTopicList } from './useTopicList';

/**
 * Width and height of the round apply button. It sits 24 above the bottom edge and so reaches up
 * to 80; the list's bottom padding of 56 + 48 = 104 leaves 24 free above it.
 */
const BUTTON = 56;
const { UNIVERSAL_FEED, CREATE_POST } = FeedScreenNames;
/**
 * Not a topic from the service, but a row for no filter at all. It has to stay one shared object,
 * because the separator below it is placed by comparing with `===`.
 */
const allTopics: CXTopic = { id: ALL_TOPICS, name: 'All Topics', isEnabled: true };

const looks = StyleSheet.create({
  list: {
    width: '100%',
    maxWidth: READABLE_WIDTH,
    alignSelf: 'center',
    // The last row stays clear of the button that lies over the list.
    paddingBottom: BUTTON + 48,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 20, gap: 16 },
  name: { flex: 1, fontSize: 16, lineHeight: 22 },
  tick: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
  separator: { height: 1, marginHorizontal: 20 },
  note: { padding: 24, fontSize: 15, lineHeight: 22, textAlign: 'center' },
  // It comes before the list for the keyboard, and yet lies over it.
  apply: {
    position: 'absolute',
    zIndex: 1,
    right: 24,
    bottom: 24,
    width: BUTTON,
    height: BUTTON,
    borderRadius: BUTTON / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

/** Chooses topics: for the feed's filter, or for a post. What they are for says the screen below. */
export function CXTopicFeedScreen() {
  const navigation = useNavigation<FeedNavigation>();
  const { dispatch, getState } = useFeedStore();
  // The name of the previous route. As the first route there is none, `below` is undefined, and
  // applying then writes nothing and only goes back.
  const below = useNavigationState(({ routes, index }) => routes[index - 1]?.name);
  const isFilter = below === UNIVERSAL_FEED;
  // Taken once, when the screen opens, and never set again. `useTopicList` puts these topics
  // first, so if this followed the presses, rows would jump about under the finger. A post loses
  // topics here that are known to be disabled.
  const [chosenBefore] = useState(() => {
    const { feed, createPost } = getState();
    if (isFilter) return selectTopicFilter(getState());
    // One of which nothing is known stays the post's.
    return createPost.selectedTopics.filter((id) => feed.topics[id]?.isEnabled !== false);
  });
  const [chosen, setChosen] = useState(chosenBefore);
  // Undefined means the search is closed, an empty string that its field is open with nothing
  // typed. The header tells the two apart; the list treats them alike.
  const [search, setSearch] = useState<string>();
  // For a post only enabled topics are listed, while the filter also offers disabled ones.
  const list = useTopicList(search ?? '', !isFilter, chosenBefore);
  const { top } = useSafeAreaInsets();
  const { background, separator } = themeColors();

  // Writes the choice for the screen below and leaves. It can only be reached with something
  // chosen, since the button is not drawn otherwise.
  function apply() {
    // Looking at the first entry is enough, as `chooseTopic` never lets `ALL_TOPICS` stand beside
    // another topic. The store gets an empty list for it: ['0'] becomes [], while ['a', 'b'] is
    // passed on as it is.
    const topics = chosen[0] === ALL_TOPICS ? [] : chosen;
    if (isFilter) dispatch({ type: 'SELECTED_TOPICS_FOR_UNIVERSAL_FEED_SCREEN', body: { topics } });
    if (below === CREATE_POST) {
      // Clearing has to come first; after the new topics it would take them away again.
      dispatch({ type: 'CLEAR_SELECTED_TOPICS_FOR_CREATE_POST_SCREEN' });
      dispatch({ type: 'SELECTED_TOPICS_FOR_CREATE_POST_SCREEN', body: { topics } });
    }
    navigation.goBack();
  }

  // The row for all topics is no search result, so it goes as soon as something is typed, and a
  // post never gets it.
  const rows = isFilter && !search ? [allTopics, ...list.topics] : list.topics;
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: background }}>
      <TopicHeader
        count={chosen[0] === ALL_TOPICS ? 0 : chosen.length}
        search={search}
        onSearch={setSearch}
        onBackPress={() => navigation.goBack()}
      />
      {chosen.length > 0 && (
        <TouchArea
          accessibilityRole="button"
          accessibilityLabel="Apply"
          testID="Topics__ApplyButton"
          onPress={apply}
          style={({ pressed }) => [
            looks.apply,
            { backgroundColor: STYLES.$COLORS.PRIMARY },
            pressed && pressedLook,
          ]}
        >
          <CXIcon
            {...styledIcon({ drawing: 'ChevronRight', color: 'white' }, STYLES.$TOPICS_STYLE.nextArrowStyle)}
          />
        </TouchArea>
      )}
      {list.isMissing ? (
        <NoContent isLoading={!list.hasBroken} onRetry={list.retry} />
      ) : (
        <FlatListRef
          data={rows}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => (
            <>
              <TopicRow
                topic={item}
                isChosen={chosen.includes(item.id)}
                onPress={() => setChosen(chooseTopic(chosen, item.id))}
              />
              {item === allTopics && <View style={[looks.separator, { backgroundColor: separator }]} />}
            </>
          )}
          contentContainerStyle={looks.list}
          onEndReached={list.loadMore}
          onEndReachedThreshold={0.1}
          ListFooterComponent={<ListEnd {...list} />}
        />
      )}
    </View>
  );
}

/**
 * Follows the hook's result, which the screen spreads whole into `ListEnd`.
 */
type TopicList = ReturnType<typeof useTopicList>;

/**
 * What stands below the last row. A failure comes first, so that a page that broke can be asked
 * for again while the rows above stay. The note about no results waits until nothing is loading,
 * and shows only for an answered search, never for an empty list without one.
 */
function ListEnd({ isEmpty, isLoading, hasBroken, retry }: TopicList) {
  if (hasBroken) return <RetryMessage onRetry={retry} />;
  if (isLoading) return <CXLoader style={{ padding: 20 }} />;
  return isEmpty ? <CXText textStyle={looks.note}>No search results found</CXText> : null;
}

/**
 * The whole row acts as one checkbox. The tick is only drawn, so the state is also given to screen
 * readers through `accessibilityState`.
 */
function TopicRow({ topic, isChosen, onPress }: { topic: CXTopic; isChosen: boolean; onPress(): void }) {
  // The host's styles come last in each style array and so win over the screen's own.
  const { $TOPICS_STYLE: host, $COLORS } = STYLES;
  return (
    <TouchArea
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isChosen }}
      accessibilityLabel={topic.name}
      testID="Topics__Item"
      onPress={onPress}
      style={({ pressed }) => [looks.row, pressed && pressedLook]}
    >
      <CXText selectable={false} maxLines={1} textStyle={[looks.name, host.topicListStyle]}>
        {topic.name}
      </CXText>
      {isChosen && (
        <View style={[looks.tick, { backgroundColor: $COLORS.PRIMARY }, host.tickIconContainerStyle]}>
          <CXIcon
            {...styledIcon({ drawing: 'Check', color: 'white', width: 16, height: 16 }, host.tickIconStyle)}
          />
        </View>
      )}
    </TouchArea>
  );
}

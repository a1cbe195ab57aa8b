/*
 * Shows the chosen topics as chips, with a button that opens the topic screen to choose or change
 * them. The selection itself belongs to the post context; this component only copies its ids into
 * the store before it navigates.
 */
import { StyleSheet, View } from 'react-native';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES } from '../../client/theme';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import { useCreatePostCustomisableMethodsContext } from '../../views/hostContexts';
import { CXButton } from '../../views/kit/CXButton';
import { CXText } from '../../views/kit/CXText';
import { styledIcon } from '../../views/kit/styledIcon';
import { useCreatePostContext } from './CreatePostContext';

const looks = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  chip: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 5 },
  text: { fontSize: 15, lineHeight: 20 },
  button: { gap: 6, borderWidth: 0 },
});

/** The post's topics, and the way to choose them. */
export function CXCreatePostTopics() {
  const dispatch = useAppDispatch();
  const { navigation, postToEdit, showTopics, mappedTopics } = useCreatePostContext();
  const { hideTopicsViewCreate, hideTopicsViewEdit } = useCreatePostCustomisableMethodsContext();
  const arePredefined = useAppSelector(({ createPost }) => createPost.predefinedTopics.length > 0);
  // Creating and editing have separate switches, so a host can hide the topics in one and keep
  // them in the other.
  const isHidden = postToEdit ? hideTopicsViewEdit : hideTopicsViewCreate;
  // With predefined topics there is nothing to choose, as the header's button sends those in place
  // of the selected ones.
  if (!showTopics || isHidden || arePredefined) return null;

  const { $TOPICS_STYLE: host, $HUE, $FONT_TYPES } = STYLES;
  const { PRIMARY: color } = STYLES.$COLORS;
  // The theme's hue at a tenth of full opacity gives a pale tint behind text in the primary
  // colour.
  const chip = [looks.chip, { backgroundColor: `hsla(${$HUE}, 75%, 59%, 0.1)` }];
  const text = [looks.text, { color, fontFamily: $FONT_TYPES.MEDIUM }];

  function choose() {
    // Dispatched before navigating, so that the current selection is already in the store when the
    // topic screen opens. It includes topics without a name: they get no chip below, but they
    // still count as chosen and bring up the edit button instead of the placeholder.
    dispatch({ type: 'ADD_SELECTED_TOPICS', body: { topics: mappedTopics.map(({ id }) => id) } });
    navigation.navigate(FeedScreenNames.TOPIC_FEED);
  }

  return (
    <View style={looks.row}>
      {mappedTopics
        .filter(({ name }) => name)
        .map(({ id, name }) => (
          <View key={id} style={chip}>
            <CXText selectable={false} maxLines={1} textStyle={[text, host.selectedTopicsStyle]}>
              {name}
            </CXText>
          </View>
        ))}
      {mappedTopics.length > 0 ? (
        <CXButton
          accessibilityLabel="Change topics"
          testID="CreatePost__TopicsButton"
          icon={{ drawing: 'Edit', width: 18, height: 18, color }}
          onTap={choose}
          hitSlop={4}
          buttonStyle={[chip, looks.button]}
        />
      ) : (
        <CXButton
          testID="CreatePost__TopicsButton"
          icon={styledIcon({ drawing: 'Plus', width: 16, height: 16, color }, host.plusIconStyle)}
          text={{ children: host.selectTopicPlaceholder ?? 'Select Topics', textStyle: text }}
          onTap={choose}
          hitSlop={4}
          buttonStyle={[chip, looks.button]}
        />
      )}
    </View>
  );
}

import { StyleSheet, View } from 'react-native';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { READABLE_WIDTH } from '../../client/layout';
import { userTaggingDecoder } from '../../client/mentions';
import { UserTaggingList } from '../../views/tagging/UserTaggingList';
import { useCreatePostContext } from './CreatePostContext';

const looks = StyleSheet.create({
  // The text stays in sight beside the keyboard too.
  column: { alignSelf: 'center', width: '100%', maxWidth: READABLE_WIDTH, maxHeight: '45%' },
});

/** Members for the "@" being typed. They stand above the keyboard, however long the text is. */
export function CXCreatePostUserTagging() {
  const post = useCreatePostContext();
  return (
    <View style={looks.column}>
      <UserTaggingList
        tagging={post}
        onTagged={(text) => {
          post.myRef.current?.focus();
          const tagged = userTaggingDecoder(text);
          CXFeedAnalytics.track(Events.USER_TAGGED_IN_POST, {
            tagged_user_uuid: tagged.map(({ route }) => route).join(', '),
            tagged_user_count: `${tagged.length}`,
          });
        }}
      />
    </View>
  );
}

/*
 * Draws the page of who likes something: a header with the count and, below it, the rows or a word
 * on why there are none. The data and the loading come from PostLikesListContext, so a provider of
 * it must stand above. The host's methods come in as props of PostLikesList and reach the inner
 * components through a context of their own, while its styles are read from STYLES.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { READABLE_WIDTH } from '../../client/layout';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { CXHeader, EMPTY_LINE } from '../../views/header/CXHeader';
import {
  type PostLikesCustomisableMethodsContext,
  PostLikesCustomisableMethodsContextProvider,
  usePostLikesCustomisableMethodsContext,
} from '../../views/hostContexts';
import { CXText } from '../../views/kit/CXText';
import { NoContent } from '../NoContent';
import { CXMemberListItem } from './CXMemberListItem';
import { usePostLikesListContext } from './PostLikesListContext';

const looks = StyleSheet.create({
  list: { width: '100%', maxWidth: READABLE_WIDTH, alignSelf: 'center', paddingVertical: 8 },
});

/**
 * The context has to be provided one level above the page, because a component can't read a
 * context that it provides itself.
 */
export const PostLikesList = (methods: PostLikesCustomisableMethodsContext) => (
  <PostLikesCustomisableMethodsContextProvider {...methods}>
    <LikesPage />
  </PostLikesCustomisableMethodsContextProvider>
);

function LikesPage() {
  const { top } = useSafeAreaInsets();
  const { totalLikes, handleScreenBackPress } = usePostLikesListContext();
  // A host's own way back takes the place of the context's, which leaves the screen by the
  // navigation.
  const { handleScreenBackPressProp } = usePostLikesCustomisableMethodsContext();
  const { screenHeader } = STYLES.$POST_LIKES_LIST_STYLE;
  const { allSmallPlural, allSmallSingular, firstLetterCapitalPlural } = WordAction;
  // With 13 likes this gives the plural, with 1 the singular. At 0 the word isn't used: the header
  // then gets EMPTY_LINE as its second line. The word itself is the community's, so 'like' can
  // read 'cheer'.
  const counted = communityWord('like', totalLikes > 1 ? allSmallPlural : allSmallSingular);
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: themeColors().background }}>
      <CXHeader
        {...screenHeader}
        heading={screenHeader?.heading ?? communityWord('like', firstLetterCapitalPlural)}
        subHeading={screenHeader?.subHeading ?? (totalLikes ? `${totalLikes} ${counted}` : EMPTY_LINE)}
        showBackArrow={screenHeader?.showBackArrow ?? true}
        onBackPress={handleScreenBackPressProp ?? handleScreenBackPress}
      />
      <Likes />
    </View>
  );
}

function Likes() {
  const { postLike, isLoading, isMissing, loadLikes } = usePostLikesListContext();
  const { onTapUserItemProp } = usePostLikesCustomisableMethodsContext();
  const { likeListItemStyle, userNameTextStyle, userDesignationTextStyle } = STYLES.$POST_LIKES_LIST_STYLE;
  // Rows that are there stay while a new load runs or after it has failed; the loading and retry
  // view is for an empty list.
  if (!postLike.length) {
    // The "No … found" text needs an answer that came and was empty. While loading it would be
    // premature, and after a failure it would be untrue, so NoContent stands alone in both cases.
    return (
      <NoContent isLoading={isLoading} onRetry={loadLikes}>
        {!isLoading && !isMissing && (
          <CXText textStyle={{ fontSize: 16 }}>
            {`No ${communityWord('like', WordAction.firstLetterCapitalSingular)} found`}
          </CXText>
        )}
      </NoContent>
    );
  }
  // Without a host method for taps `onTap` is undefined, and the rows are plain rows instead of
  // buttons.
  return (
    <FlatListRef
      data={postLike}
      keyExtractor={({ id }) => id}
      contentContainerStyle={looks.list}
      renderItem={({ item }) => (
        <CXMemberListItem
          likes={item}
          profilePictureProps={STYLES.$POST_LIST_STYLE.header?.profilePicture}
          boxStyle={likeListItemStyle}
          nameProps={{ textStyle: userNameTextStyle }}
          customTitleProps={{ textStyle: userDesignationTextStyle }}
          onTap={onTapUserItemProp}
        />
      )}
    />
  );
}

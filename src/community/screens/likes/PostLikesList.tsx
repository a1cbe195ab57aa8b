import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { READABLE_WIDTH } from '../../client/layout';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, WordAction } from '../../client/words';
import { CXHeader, EMPTY_LINE } from '../../views/header/CXHeader';
import {
  type PostLikesCustomisableMethodsContext,
  PostLikesCustomisableMethodsContextProvider,
  usePostLikesCustomisableMethodsContext,
} from '../../views/hostContexts';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXText } from '../../views/kit/CXText';
import { CXMemberListItem } from './CXMemberListItem';
import { usePostLikesListContext } from './PostLikesListContext';

const looks = StyleSheet.create({
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 30 },
  list: { width: '100%', maxWidth: READABLE_WIDTH, alignSelf: 'center', paddingVertical: 8 },
});

export const PostLikesList = (methods: PostLikesCustomisableMethodsContext) => (
  <PostLikesCustomisableMethodsContextProvider {...methods}>
    <LikesPage />
  </PostLikesCustomisableMethodsContextProvider>
);

function LikesPage() {
  const { top } = useSafeAreaInsets();
  const { totalLikes, handleScreenBackPress } = usePostLikesListContext();
  const { handleScreenBackPressProp } = usePostLikesCustomisableMethodsContext();
  const { screenHeader } = STYLES.$POST_LIKES_LIST_STYLE;
  const { allSmallPlural, allSmallSingular, firstLetterCapitalPlural } = WordAction;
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
  const { postLike } = usePostLikesListContext();
  const { onTapUserItemProp } = usePostLikesCustomisableMethodsContext();
  const { likeListItemStyle, userNameTextStyle, userDesignationTextStyle } = STYLES.$POST_LIKES_LIST_STYLE;
  if (!postLike.length) return <NoLikes />;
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

/** Why there are none, or that they are on their way. */
function NoLikes() {
  const { isLoading, isMissing, loadLikes } = usePostLikesListContext();
  const isOnline = useSelector(selectIsOnline);
  if (!isOnline) return <OfflinePage />;
  const none = `No ${communityWord('like', WordAction.firstLetterCapitalSingular)} found`;
  return (
    <View style={looks.centred}>
      {isLoading && <CXLoader />}
      {!isLoading && isMissing && <RetryMessage onRetry={loadLikes} />}
      {!isLoading && !isMissing && <CXText textStyle={{ fontSize: 16 }}>{none}</CXText>}
    </View>
  );
}

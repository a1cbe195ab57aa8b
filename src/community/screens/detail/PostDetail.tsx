/*
 * Draws the page of one open post: a header, then either the comment list with the field for
 * writing or a placeholder, and the menus after them. PostDetail splits the host's props between
 * two contexts, the three poll callbacks in one and the rest in the other, so views further down
 * read them without props being handed through. The post itself comes from usePostDetail, so the
 * page has to be rendered beneath a PostDetailContext provider.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { STYLES, themeColors } from '../../client/theme';
import { communityWord, countedWord, WordAction } from '../../client/words';
import type { CXPostViewData } from '../../store/records';
import { CXHeader, EMPTY_LINE } from '../../views/header/CXHeader';
import {
  type PollCustomisableMethodsContext,
  PollCustomisableMethodsContextProvider,
  type PostDetailCustomisableMethodsContext,
  PostDetailCustomisableMethodsContextProvider,
  usePostDetailCustomisableMethodsContext,
} from '../../views/hostContexts';
import { CXText } from '../../views/kit/CXText';
import { deletedPost } from '../deletedPost';
import { PostMenus } from '../feed/PostMenus';
import { NoContent } from '../NoContent';
import { CommentBar } from './CommentBar';
import { CommentList } from './CommentList';
import { CommentMenus } from './CommentMenus';
import { usePostDetail } from './PostDetailContext';

/**
 * Of the poll methods just these three can be given here; the remaining props go on unchanged to
 * the post detail context.
 */
interface PostDetailProps
  extends PostDetailCustomisableMethodsContext,
    Pick<
      PollCustomisableMethodsContext,
      'onSubmitButtonClicked' | 'onAddPollOptionsClicked' | 'onPollOptionClicked'
    > {}

const looks = StyleSheet.create({
  page: { flex: 1 },
});

/** A post in full, with its comments and the place to write one. */
export const PostDetail = ({
  onSubmitButtonClicked,
  onAddPollOptionsClicked,
  onPollOptionClicked,
  ...methods
}: PostDetailProps) => (
  <PollCustomisableMethodsContextProvider
    onSubmitButtonClicked={onSubmitButtonClicked}
    onAddPollOptionsClicked={onAddPollOptionsClicked}
    onPollOptionClicked={onPollOptionClicked}
  >
    <PostDetailCustomisableMethodsContextProvider {...methods}>
      <PostDetailPage />
    </PostDetailCustomisableMethodsContextProvider>
  </PollCustomisableMethodsContextProvider>
);

function PostDetailPage() {
  const { top: paddingTop } = useSafeAreaInsets();
  const paddingBottom = useGetPageExtraPaddingWhenChromecastActive();
  const detail = usePostDetail();
  // A post that is gone counts as absent even while a loaded copy is still held. Header, body and
  // comment menus all follow this one variable; with detail.postDetail in its place a deleted post
  // could keep its comments and its field.
  const post = detail.isPostGone ? undefined : detail.postDetail;
  return (
    <View style={[looks.page, { paddingTop, paddingBottom, backgroundColor: themeColors().background }]}>
      <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={looks.page}>
        <Header post={post} />
        {post ? (
          <>
            <CommentList post={post} />
            <CommentBar />
          </>
        ) : (
          <NoContent isLoading={detail.showLoader} onRetry={detail.getPostData}>
            {detail.isPostGone && <CXText textStyle={{ fontSize: 16 }}>{deletedPost()}</CXText>}
          </NoContent>
        )}
      </KeyboardRoom>
      <PostMenus own={detail} host={{}} postMenu={STYLES.$POST_LIST_STYLE.header?.postMenu} />
      {post && <CommentMenus post={post} />}
    </View>
  );
}

/**
 * Stands there without a post too, so there is a way back while it loads or when it is gone. An
 * empty heading or subHeading falls back to the default because of ||, while ?? lets a
 * showBackArrow of false hold. A back handler from the host replaces the default one, which then
 * neither dismisses the keyboard nor goes back.
 */
function Header({ post }: { post: CXPostViewData | undefined }) {
  const { handleScreenBackPress } = usePostDetail();
  const { handleScreenBackPressProp } = usePostDetailCustomisableMethodsContext();
  const { screenHeader } = STYLES.$POST_DETAIL_STYLE;
  return (
    <CXHeader
      {...screenHeader}
      showBackArrow={screenHeader?.showBackArrow ?? true}
      heading={screenHeader?.heading || communityWord('post', WordAction.firstLetterCapitalSingular)}
      subHeading={
        screenHeader?.subHeading ||
        (post ? `${post.commentsCount} ${countedWord('comment', post.commentsCount)}` : EMPTY_LINE)
      }
      onBackPress={handleScreenBackPressProp ?? handleScreenBackPress}
    />
  );
}

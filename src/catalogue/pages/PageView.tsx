/*
 * Shows the page named by the route, or else the home page, as a list of rows under a header that
 * hides on scrolling. usePage supplies the page, its error and the call for the next slice;
 * useRenderView turns the rows into components, and usePageInteraction decides from scrolling and
 * row counts when to make that call. Without an id there is a loader or a retry. On an error the
 * message takes the place of the rows, which stay mounted if they were shown.
 */
import { type RouteProp, useIsFocused, useRoute } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { selectContinueWatching } from '@/catalogue/continueWatching/selectors';
import { PageHeader } from '@/catalogue/menu/PageHeader';
import { fetchWatchlist } from '@/catalogue/watchlist/actions';
import { PageComponentType } from '@/common/asset';
import { useIsOverdue } from '@/common/useIsOverdue';
import { useScreenTitle } from '@/core/navigation/useScreenTitle';
import { fetchAppSettings, fetchMenuWithInterests } from '@/core/settings/actions';
import { selectHomePageId } from '@/core/settings/selectors';
import { selectIsLoading } from '@/core/store/appSelectors';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { setCurrentProfile } from '@/core/user/actions';
import { selectViewer } from '@/core/user/viewer';
import { restart } from '@/platform/restart';
import { FlatListRef } from '@/ui/common/FlatListRef';
import { ScreenLoader } from '@/ui/common/ScreenLoader';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import { isJumbotronComponentType } from './records';
import { usePage } from './usePage';
import { usePageInteraction } from './usePageInteraction';
import { useRenderView } from './useRenderView';

/**
 * Points, added to the top inset unless a jumbotron comes first.
 */
const HEADER_HEIGHT = 90;
const BOTTOM_SPACE = 24;
/** Milliseconds. */
const PATIENCE = 12_000;

/**
 * The const assertion keeps 'center' a literal type; widened to string it wouldn't fit the style
 * props.
 */
const looks = {
  message: { flex: 1, justifyContent: 'center' },
} as const;

/**
 * As a boolean it makes the page render again when it flips, not whenever the selected value
 * changes.
 */
const selectHasBegunTitles = (state: Parameters<typeof selectContinueWatching>[0]) =>
  !!selectContinueWatching(state);

/** The watchlist is loaded last, and no page waits for it. */
const selectIsChangingProfile = (state: Parameters<typeof selectIsLoading>[0]) =>
  selectIsLoading(state, setCurrentProfile.request.type) &&
  !selectIsLoading(state, fetchWatchlist.request.type);

export function PageView() {
  const { params } = useRoute<RouteProp<{ PAGE: { id?: string } | undefined }>>();
  const homeId = useSelector(selectHomePageId);
  // Both hooks run before the array is searched. Joined with || the second would be skipped while
  // the first is loading, and React needs the same hooks on each render.
  const isMenuLoading = [
    useRequestStatus(fetchAppSettings.request).isLoading,
    useRequestStatus(fetchMenuWithInterests.request).isLoading,
  ].some(Boolean);
  // The empty string stands for no page at all; the hooks below still run with it.
  const pageId = params?.id || homeId || '';
  const { page, pageError, isIncomplete, loadNextSlice, retry } = usePage(pageId);
  // The home page is the service's own.
  useScreenTitle(params?.id && page?.title);
  const viewer = useSelector(selectViewer);
  const isChangingProfile = useSelector(selectIsChangingProfile);
  const { rows, components } = useRenderView(page, isIncomplete);
  const hasBegunTitles = useSelector(selectHasBegunTitles);
  // The row of half-watched titles takes no room while there are none.
  const firstRow = rows.find(({ type }) => type !== PageComponentType.CONTINUE_WATCHING || hasBegunTitles);
  // Such a row begins at the very top, behind the header. It also makes the next slice due
  // earlier: with 700 points visible, 350 before the end instead of 210. On a page without rows
  // this is false.
  const startsWithJumbotron = isJumbotronComponentType(firstRow?.type);
  // While the profile changes a held page is hidden. The shown id turns undefined and back again,
  // and each of these changes makes the header visible.
  const isShown = !!page && !isChangingProfile;
  const { menuIsVisible, listProps } = usePageInteraction({
    shownPageId: isShown ? pageId : undefined,
    loadedCount: page?.components.data.length ?? 0,
    shownCount: rows.length,
    endThreshold: startsWithJumbotron ? 0.5 : 0.3,
    loadNextSlice,
  });
  const { top } = useSafeAreaInsets();
  const castPadding = useGetPageExtraPaddingWhenChromecastActive();

  // This return has to stay below all the hooks, or their number would change once an id arrives.
  if (!pageId) return isMenuLoading ? <Waiting /> : <NoPage />;
  return (
    <View style={{ flex: 1 }}>
      {(pageError || isShown) && (
        <PageHeader
          pageId={pageId}
          page={page}
          hasFailed={pageError}
          isVisible={pageError || menuIsVisible}
        />
      )}
      {pageError && (
        <View style={looks.message}>
          <RetryMessage onRetry={retry} />
        </View>
      )}
      {/* The time in which the viewer says who they are doesn't count. */}
      {!pageError && !isShown && <Waiting key={viewer} />}
      {isShown && (
        // Out of sight it keeps its place for the time after the error.
        <View style={{ flex: 1, display: pageError ? 'none' : 'flex' }}>
          <FlatListRef
            key={pageId}
            data={components}
            keyExtractor={({ id }, index) => `${id}_${index}`}
            renderItem={({ item }) => item.component}
            initialNumToRender={4}
            maxToRenderPerBatch={1}
            windowSize={5}
            ListEmptyComponent={EmptyMessage}
            contentContainerStyle={{
              flexGrow: 1,
              paddingTop: startsWithJumbotron ? 0 : HEADER_HEIGHT + top,
              paddingBottom: BOTTOM_SPACE + castPadding,
            }}
            {...listProps}
          />
        </View>
      )}
    </View>
  );
}

/** What the page needs is asked for again and again; whoever won't wait can begin anew. */
function Waiting() {
  // Nothing is asked for under another screen.
  const isOverdue = useIsOverdue(useIsFocused(), PATIENCE);
  // Once it is overdue the loader gives way to a retry that restarts the whole app, not just the
  // request.
  if (!isOverdue) return <ScreenLoader fullScreen loaderSize="large" />;
  return (
    <View style={looks.message}>
      <RetryMessage onRetry={restart} />
    </View>
  );
}

/** An empty menu leaves its header, from which the other tabs' ways are known, and another try. */
function NoPage() {
  // While the settings are loading, PageView shows Waiting in place of this view, so the button is
  // gone until the answer is there.
  const dispatch = useDispatch();
  return (
    <View style={{ flex: 1 }}>
      <PageHeader pageId="" hasFailed isVisible />
      <View style={looks.message}>
        <RetryMessage onRetry={() => dispatch(fetchAppSettings.request())} />
      </View>
    </View>
  );
}

/**
 * Seen when the list has neither a drawn row nor a placeholder, so also for a fully loaded page
 * whose rows all have nothing to show.
 */
function EmptyMessage() {
  const { t } = useTranslation();
  return <EmptyPage description={t('errors.pageNotAvailable')} />;
}

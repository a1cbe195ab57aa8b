import { type ReactNode, useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { pauseAfter } from '@/common/pauseAfter';
import { wait } from '@/common/wait';
import { selectIsOnline } from '@/core/settings/selectors';
import { useAppStateChange } from '@/ui/common/useAppStateChange';
import { OfflinePage } from '@/ui/shell/OfflinePage';
import { RetryMessage } from '@/ui/shell/RetryMessage';
import type { FeedMember } from '../../client/CXFeedClient';
import { hasFailed, isNameMissing, isRefusal } from '../../client/CXFeedResponse';
import type { Tokens } from '../../client/FeedService';
import { CallBack, Client, CommunityConfigs, type CXFeedCallbacks } from '../../client/holders';
import { updateVariables } from '../../client/messages';
import { STYLES, themeColors } from '../../client/theme';
import { getMemberState } from '../../store/actions';
import { useAppDispatch, useFeedClient } from '../../store/ContextProvider';
import { CXToast } from '../../views/header/CXToast';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXFeedContext, type HostRenderers } from './CXFeedContext';

export interface CXFeedProviderProps extends HostRenderers, Partial<FeedMember>, Partial<Tokens> {
  userName?: string;
  cxFeedInterface?: CXFeedCallbacks;
  /** Members choose a name and a picture for the community. */
  isUserOnboardingRequired?: boolean;
  /** Whether the viewer sees the feed: a start that failed is tried again when they come back to it. */
  isInFront?: boolean;
  children: ReactNode;
}

/** Milliseconds, for what the feed can do without. */
const PATIENCE = 1500;

/** Signs the member in before any of the feed's screens is shown. */
export function CXFeedProvider({
  apiKey = '',
  userUniqueId = '',
  userName = '',
  accessToken,
  refreshToken,
  cxFeedInterface,
  isUserOnboardingRequired = false,
  isInFront = true,
  videoCallback,
  videoCarouselCallback,
  handleOnBoardingUserGestureBackPress,
  children,
}: CXFeedProviderProps) {
  const myClient = useFeedClient();
  const dispatch = useAppDispatch();
  const [isInitiated, setIsInitiated] = useState(false);
  const [onBoardUser, setOnBoardUser] = useState(false);
  // Where nobody is asked for a name, the key is of use only with one.
  const hasKey = !!apiKey && !!userUniqueId && (isUserOnboardingRequired || !!userName);
  const withAPIKeySecurity = !hasKey && !!accessToken && !!refreshToken;

  const callGetCommunityConfigurations = useCallback(async () => {
    const answer = await myClient.getCommunityConfigurations(undefined);
    // The feed also works in its own words.
    if (hasFailed(answer)) return;
    CommunityConfigs.setCommunityConfigs(answer.data.communityConfigurations);
    updateVariables();
  }, [myClient]);

  /** The feed needs the member's record; nothing of it is shown before. */
  const enterFeed = useCallback(async () => {
    const configuration = Promise.race([callGetCommunityConfigurations(), wait(PATIENCE)]);
    const [member] = await Promise.all([dispatch(getMemberState()), configuration]);
    if (hasFailed(member)) return member;
    if (isUserOnboardingRequired) await myClient.setIsUserOnboardingDone(true);
    setOnBoardUser(false);
    setIsInitiated(true);
    return member;
  }, [dispatch, callGetCommunityConfigurations, isUserOnboardingRequired, myClient]);

  const callInitiateAPI = useCallback(
    async (name = '', imageUrl = '') => {
      const request = { apikey: apiKey, uuid: userUniqueId, userName: name, imageUrl };
      const member = await myClient.initiateUser(request);
      return hasFailed(member) ? member : enterFeed();
    },
    [myClient, apiKey, userUniqueId, enterFeed],
  );

  const start = useCallback(async () => {
    Client.setMyClient(myClient);
    if (cxFeedInterface) CallBack.setCXFeedInterface(cxFeedInterface);
    await myClient.enter({ apiKey, userUniqueId });
    const member = withAPIKeySecurity
      ? await myClient.validateUser({ accessToken, refreshToken })
      : await myClient.signIn(isUserOnboardingRequired ? '' : userName);
    const isNew = withAPIKeySecurity
      ? !hasFailed(member) && !(await myClient.getIsUserOnboardingDone())
      : isNameMissing(member);
    if (!isUserOnboardingRequired || !isNew) return hasFailed(member) ? member : enterFeed();
    setOnBoardUser(true);
    return {};
  }, [
    myClient,
    cxFeedInterface,
    apiKey,
    userUniqueId,
    userName,
    accessToken,
    refreshToken,
    withAPIKeySecurity,
    isUserOnboardingRequired,
    enterFeed,
  ]);

  const isOnline = useSelector(selectIsOnline);
  const { hasGivenUp, retry } = useStart(start, `${accessToken} ${refreshToken}`, isOnline && isInFront);

  const value = {
    myClient,
    videoCallback,
    videoCarouselCallback,
    handleOnBoardingUserGestureBackPress,
    userUniqueId,
    isUserOnboardingRequired,
    isInitiated,
    onBoardUser,
    isInFront,
    withAPIKeySecurity,
    callInitiateAPI,
    enterFeed,
  };

  if (isInitiated || onBoardUser) {
    return (
      <CXFeedContext value={value}>
        <View style={{ flex: 1 }}>{children}</View>
        <CXToast />
      </CXFeedContext>
    );
  }
  if (!isOnline) return <OfflinePage />;
  return (
    <View style={{ flex: 1, justifyContent: 'center', backgroundColor: themeColors().background }}>
      {hasGivenUp ? <RetryMessage onRetry={retry} /> : <CXLoader {...STYLES.$LOADER_STYLE.loader} />}
    </View>
  );
}

/**
 * Runs the start until it has succeeded with these tokens: again when the connection returns, when the app or the feed
 * comes to the front, and with growing pauses while the service is in trouble. What it refuses is left to the viewer.
 */
function useStart(start: () => Promise<unknown>, tokens: string, isPossible: boolean) {
  const [attempt, setAttempt] = useState(0);
  const [hasGivenUp, setHasGivenUp] = useState(false);
  const [startedWith, setStartedWith] = useState<string>();
  const isWanted = isPossible && startedWith !== tokens;
  const failures = useRef(0);
  const running = useRef<{ tokens: string; outcome: Promise<unknown> }>(undefined);

  const retry = useCallback(() => {
    setHasGivenUp(false);
    setAttempt((before) => before + 1);
  }, []);
  useAppStateChange({ onForeground: retry });

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt runs it again
  useEffect(() => {
    if (!isWanted) return;
    let timer: ReturnType<typeof setTimeout>;
    let hasLeft = false;
    // One that is still under way answers this wish too.
    if (running.current?.tokens !== tokens) {
      const run = { tokens, outcome: start().catch((error: Error) => error) };
      running.current = run;
      run.outcome.then((outcome) => {
        if (running.current !== run) return;
        running.current = undefined;
        if (!hasFailed(outcome)) setStartedWith(tokens);
      });
    }
    running.current.outcome.then((outcome) => {
      if (hasLeft || !hasFailed(outcome)) return;
      setHasGivenUp(true);
      if (isRefusal(outcome)) return;
      failures.current += 1;
      timer = setTimeout(() => setAttempt((before) => before + 1), pauseAfter(failures.current));
    });
    return () => {
      hasLeft = true;
      clearTimeout(timer);
    };
  }, [start, tokens, isWanted, attempt]);

  return { hasGivenUp, retry };
}

/*
 * Puts a feed's screen below the top safe-area inset and hands the host's handlers down through
 * two contexts. The three poll handlers go to the poll context, and all the other methods to the
 * feed's, where a post's row takes them before its own handling.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { themeColors } from '../../client/theme';
import {
  type PollCustomisableMethodsContext,
  PollCustomisableMethodsContextProvider,
  type UniversalFeedCustomisableMethodsContext,
  UniversalFeedCustomisableMethodsContextProvider,
} from '../../views/hostContexts';

/**
 * A further poll handler has to be named both in this Pick and in the component's parameters;
 * otherwise it falls into the rest and lands in the feed's context.
 */
interface UniversalFeedProps
  extends UniversalFeedCustomisableMethodsContext,
    Pick<
      PollCustomisableMethodsContext,
      'onSubmitButtonClicked' | 'onAddPollOptionsClicked' | 'onPollOptionClicked'
    > {
  children: ReactNode;
}

/** The frame of a feed's screen, with what a host has set in place of the feed's own handling. */
export function UniversalFeed({
  onSubmitButtonClicked,
  onAddPollOptionsClicked,
  onPollOptionClicked,
  children,
  ...methods
}: UniversalFeedProps) {
  const { top: paddingTop } = useSafeAreaInsets();
  return (
    <PollCustomisableMethodsContextProvider
      onSubmitButtonClicked={onSubmitButtonClicked}
      onAddPollOptionsClicked={onAddPollOptionsClicked}
      onPollOptionClicked={onPollOptionClicked}
    >
      <UniversalFeedCustomisableMethodsContextProvider {...methods}>
        <View style={{ flex: 1, paddingTop, backgroundColor: themeColors().background }}>{children}</View>
      </UniversalFeedCustomisableMethodsContextProvider>
    </PollCustomisableMethodsContextProvider>
  );
}

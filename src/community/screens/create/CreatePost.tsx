/*
 * Lays the create-post screen out between the safe area's top and the keyboard, and puts the
 * host's methods into two contexts for the children to read. The two poll callbacks go to the poll
 * context; the remaining props, flags such as isHeadingEnabled among them, go to the create-post
 * context.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { useGetPageExtraPaddingWhenChromecastActive } from '@/ui/frames/castPadding';
import { themeColors } from '../../client/theme';
import {
  type CreatePostCustomisableMethodsContext,
  CreatePostCustomisableMethodsContextProvider,
  type PollCustomisableMethodsContext,
  PollCustomisableMethodsContextProvider,
} from '../../views/hostContexts';

interface CreatePostProps
  extends CreatePostCustomisableMethodsContext,
    Pick<PollCustomisableMethodsContext, 'onPollEditClicked' | 'onPollClearClicked'> {
  /**
   * Rendered inside both providers, so the header, fields and bars can all read the host's
   * settings.
   */
  children: ReactNode;
}

/** The frame of the screen on which posts are written, with what a host has set in place of its own handling. */
export function CreatePost({ onPollEditClicked, onPollClearClicked, children, ...methods }: CreatePostProps) {
  // Only the top inset is used; the space below comes from the hook on the next line.
  const { top: paddingTop } = useSafeAreaInsets();
  const paddingBottom = useGetPageExtraPaddingWhenChromecastActive();
  return (
    <PollCustomisableMethodsContextProvider
      onPollEditClicked={onPollEditClicked}
      onPollClearClicked={onPollClearClicked}
    >
      <CreatePostCustomisableMethodsContextProvider {...methods}>
        <View style={{ flex: 1, paddingTop, paddingBottom, backgroundColor: themeColors().background }}>
          <KeyboardRoom behavior={keyboardService.keyboardBehavior} style={{ flex: 1 }}>
            {children}
          </KeyboardRoom>
        </View>
      </CreatePostCustomisableMethodsContextProvider>
    </PollCustomisableMethodsContextProvider>
  );
}

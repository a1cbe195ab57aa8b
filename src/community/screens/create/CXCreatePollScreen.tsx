/*
 * Draws the screen where a member composes a poll: a header with a DONE button, the author's
 * picture and name, and the form. Two contexts feed it: the poll context, whose postPoll sends the
 * poll, and the host's methods, which can replace what DONE does. CXCreatePollScreen sets up both,
 * while CXFeedCreatePollScreen sets up only the second and so relies on a
 * CreatePollContextProvider above it. The author comes from the route's parameters.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom } from '@/platform/keyboard';
import { TouchArea } from '@/platform/touchArea';
import { READABLE_WIDTH } from '../../client/layout';
import { nameInitials } from '../../client/text';
import { STYLES, themeColors } from '../../client/theme';
import { CXHeader } from '../../views/header/CXHeader';
import {
  type CreatePollCustomisableMethodsContext,
  CreatePollCustomisableMethodsContextProvider,
  useCreatePollCustomisableMethodsContext,
} from '../../views/hostContexts';
import { pressedLook } from '../../views/kit/CXButton';
import { CXProfilePicture } from '../../views/kit/CXProfilePicture';
import { CXText } from '../../views/kit/CXText';
import type { FeedNavigation, FeedRoute, FeedScreenProps } from '../routes';
import { useCreatePollContext } from './CreatePollContext';
import { CreatePollContextProvider } from './CreatePollContextProvider';
import { CreatePollForm } from './CreatePollForm';

/**
 * Full width with a maximum and alignSelf makes the form a centred column on wide screens. The
 * bottom padding lets its last field scroll well clear of the edge.
 */
const looks = StyleSheet.create({
  form: { width: '100%', maxWidth: READABLE_WIDTH, alignSelf: 'center', padding: 16, paddingBottom: 100 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 20 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, textTransform: 'capitalize' },
});

/**
 * Passes no host methods, so onPollCompleteClicked is undefined and DONE runs postPoll.
 */
export const CXCreatePollScreen = ({ navigation }: FeedScreenProps<'CreatePollScreen'>) => (
  <CreatePollContextProvider navigation={navigation}>
    <CXFeedCreatePollScreen />
  </CreatePollContextProvider>
);

/**
 * The props are the host's methods themselves. One that passes onPollCompleteClicked takes over
 * DONE completely: postPoll is then not called from here.
 */
export const CXFeedCreatePollScreen = (methods: CreatePollCustomisableMethodsContext) => (
  <CreatePollCustomisableMethodsContextProvider {...methods}>
    <CreatePoll />
  </CreatePollCustomisableMethodsContextProvider>
);

/**
 * A component of its own because a hook sees only the providers above the component that calls it.
 */
function CreatePoll() {
  const navigation = useNavigation<FeedNavigation>();
  // Read without a fallback, so whoever navigates here must pass memberData; without it, reading
  // imageUrl below throws.
  const { memberData } = useRoute<FeedRoute<'CreatePollScreen'>>().params;
  const { top } = useSafeAreaInsets();
  const { postPoll } = useCreatePollContext();
  const { onPollCompleteClicked } = useCreatePollCustomisableMethodsContext();
  const { background, primary } = themeColors();
  // Host styling is optional. Without a header style this is undefined, and spreading it below
  // adds no props.
  const { profilePicture } = STYLES.$POST_LIST_STYLE.header ?? {};
  const { MEDIUM: fontFamily } = STYLES.$FONT_TYPES;
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: background }}>
      <CXHeader
        heading="New Poll"
        showBackArrow
        onBackPress={() => navigation.goBack()}
        rightComponent={
          <TouchArea
            accessibilityRole="button"
            testID="CreatePoll__DoneButton"
            hitSlop={13}
            onPress={onPollCompleteClicked ?? postPoll}
            style={({ pressed }) => pressed && pressedLook}
          >
            <CXText selectable={false} textStyle={{ color: primary, fontSize: 16, fontFamily }}>
              DONE
            </CXText>
          </TouchArea>
        }
      />
      <KeyboardRoom behavior="padding" style={{ flex: 1 }}>
        <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={looks.form}>
          <View style={looks.author}>
            <CXProfilePicture
              {...profilePicture}
              imageUrl={memberData.imageUrl}
              fallbackText={{
                children: nameInitials(memberData.name),
                textStyle: profilePicture?.fallbackTextStyle,
              }}
            />
            <CXText maxLines={1} textStyle={[looks.name, { fontFamily }]}>
              {memberData.name}
            </CXText>
          </View>
          <CreatePollForm />
        </ScrollView>
      </KeyboardRoom>
    </View>
  );
}

/*
 * Draws the form for a member's name and picture, for a first visit or, with other texts, for a
 * later change. Texts, the length limit and the host's own handlers come from the callbacks
 * context, which is filled from the props; the name, the picture and the progress come from
 * `useUserOnboardingContext`, so that provider has to stand above. The header's button and the
 * keyboard's submit key both go through `useContinue`, which returns a handler only while the form
 * may be sent.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardRoom, keyboard } from '@/platform/keyboard';
import { Picture } from '@/platform/picture';
import { TouchArea } from '@/platform/touchArea';
import { STYLES, themeColors } from '../../client/theme';
import { CXHeader } from '../../views/header/CXHeader';
import { pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXInputText } from '../../views/kit/CXInputText';
import { CXLoader } from '../../views/kit/CXLoader';
import { CXText } from '../../views/kit/CXText';
import {
  type UserOnboardingCallbacks,
  UserOnboardingCallbacksContextProvider,
  useUserOnboardingCallbacksContext,
} from './callbacks';
import { useUserOnboardingContext } from './UserOnboardingContext';

/**
 * Counted without the spaces around the name.
 */
const SHORTEST_NAME = 3;
/**
 * The picture's radius is half of this, 64, which makes it round. The button in `pick` sticks out
 * of this square by 4 at the right and at the bottom.
 */
const CIRCLE = 128;

const looks = StyleSheet.create({
  // On a tablet the form stays a column that one takes in at a glance.
  form: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 24, paddingBottom: 48 },
  title: { fontSize: 22, lineHeight: 30, textAlign: 'center' },
  subtitle: { marginTop: 8, fontSize: 14, lineHeight: 21, textAlign: 'center' },
  circle: {
    alignSelf: 'center',
    width: CIRCLE,
    height: CIRCLE,
    marginVertical: 28,
  },
  picture: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  pick: {
    position: 'absolute',
    right: -4,
    bottom: -4,
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  prompt: { fontSize: 13, lineHeight: 20, textAlign: 'center' },
  label: { marginTop: 28, marginBottom: 8, fontSize: 14, lineHeight: 20 },
  field: {
    marginHorizontal: 0,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.25)',
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.06)',
  },
  counter: { marginTop: 6, fontSize: 12, lineHeight: 18, textAlign: 'right' },
});

/** Asks for a name and a picture, or changes them. */
export const UserOnboardingComponent = (props: UserOnboardingCallbacks) => (
  <UserOnboardingCallbacksContextProvider {...props}>
    <Onboarding />
  </UserOnboardingCallbacksContextProvider>
);

/**
 * The header stands outside `KeyboardRoom`, so the room for the keyboard is taken from the form
 * alone and the button that sends it keeps its place. The top inset is padded here, above both.
 */
function Onboarding() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingTop: top, backgroundColor: themeColors().background }}>
      <OnboardingHeader />
      <KeyboardRoom behavior="padding" style={{ flex: 1 }}>
        <OnboardingForm />
      </KeyboardRoom>
    </View>
  );
}

/**
 * Only an edit shows the way back; on a first visit the header has no arrow.
 */
function OnboardingHeader() {
  const texts = useUserOnboardingCallbacksContext();
  const { isEditing, navigation } = useUserOnboardingContext();
  return (
    <CXHeader
      heading={(isEditing ? texts.editScreenHeaderTitle : texts.createScreenHeaderTitle) ?? ''}
      headingTextStyle={STYLES.$USER_ONBOARDING_SCREEN_STYLES.headerTitleTextStyle}
      showBackArrow={isEditing}
      onBackPress={() => navigation.goBack()}
      rightComponent={<ContinueButton />}
    />
  );
}

/** Sends the form; nothing without a name, or while it is on its way. */
function useContinue() {
  // The limit has to come from the context: the fallback of 0 makes any name too long.
  const { userNameMaxCharacterLimit: limit = 0, onCTAButtonClickedProp } =
    useUserOnboardingCallbacksContext();
  const { name, loading, onCTAButtonClicked } = useUserOnboardingContext();
  // The lower bound looks at the trimmed name, the upper one at the name as typed. " Al " has 4
  // characters but only 2 that count, so it isn't sent; with a limit of 20, 19 letters and 2
  // spaces are too long as well.
  if (loading || name.trim().length < SHORTEST_NAME || name.length > limit) return undefined;
  // A host's handler takes the place of the provider's, whose storing, toasts and navigation then
  // don't run.
  return onCTAButtonClickedProp ?? onCTAButtonClicked;
}

function ContinueButton() {
  const texts = useUserOnboardingCallbacksContext();
  const { isEditing, loading } = useUserOnboardingContext();
  const goOn = useContinue();
  const { $USER_ONBOARDING_SCREEN_STYLES: host, $COLORS, $FONT_TYPES } = STYLES;
  // The missing handler is the only sign of a form that can't be sent. As it is also missing while
  // `loading`, the loader appears inside a disabled button and a second press does nothing.
  const isDisabled = !goOn;
  return (
    <TouchArea
      accessibilityRole="button"
      testID="Onboarding__ContinueButton"
      disabled={isDisabled}
      hitSlop={12}
      onPress={goOn}
      style={({ pressed }) => [{ opacity: isDisabled ? 0.5 : 1 }, pressed && pressedLook]}
    >
      {loading ? (
        <CXLoader size="small" />
      ) : (
        <CXText
          selectable={false}
          textStyle={[
            { color: $COLORS.FONT_PRIMARY, fontFamily: $FONT_TYPES.BOLD },
            isDisabled ? host.disableCtaButtonTextStyle : host.ctaButtonTextStyle,
          ]}
        >
          {isEditing ? texts.editScreenCtaButtonText : texts.createScreenCtaButtonText}
        </CXText>
      )}
    </TouchArea>
  );
}

function OnboardingForm() {
  const texts = useUserOnboardingCallbacksContext();
  const { isEditing, name, setName } = useUserOnboardingContext();
  // The submit key isn't disabled like the button, so its handler has to cope with `undefined`:
  // with a name that is too short it does nothing.
  const goOn = useContinue();
  const { secondaryText } = themeColors();
  const host = STYLES.$USER_ONBOARDING_SCREEN_STYLES;
  // Serves both as the field's `maxLength` and in the counter, which counts spaces too, like the
  // upper bound in `useContinue`: "Anna" with a limit of 20 shows 4/20.
  const limit = texts.userNameMaxCharacterLimit;
  const scroller = useRef<ScrollView>(null);

  // Subscribes once; the function that `subscribe` returns is the effect's cleanup, so the arrow
  // must keep returning it.
  useEffect(
    () =>
      keyboard.subscribe((isVisible) => {
        // The name field and its counter are the last things in the form, so its end is what has
        // to be visible while typing. Closing the keyboard leaves the position alone.
        if (isVisible) scroller.current?.scrollToEnd();
      }),
    [],
  );

  // With 'handled', a tap on the picture button works while the keyboard is open, instead of only
  // closing it.
  return (
    <ScrollView ref={scroller} keyboardShouldPersistTaps="handled" contentContainerStyle={looks.form}>
      <CXText
        accessibilityRole="header"
        textStyle={[looks.title, { fontFamily: STYLES.$FONT_TYPES.BOLD }, host.titleTextStyle]}
      >
        {isEditing ? texts.editScreenTitle : texts.createScreenTitle}
      </CXText>
      <CXText textStyle={[looks.subtitle, { color: secondaryText }, host.subtitleTextStyle]}>
        {isEditing ? texts.editScreenSubtitle : texts.createScreenSubtitle}
      </CXText>
      <ProfilePicture />
      <CXText textStyle={[looks.prompt, host.addPicturePromptTextStyle]}>{texts.addPicturePrompt}</CXText>
      <CXText textStyle={[looks.prompt, { color: secondaryText }, host.maxPictureSizePromptTextStyle]}>
        {texts.maxPictureSizePrompt}
      </CXText>
      <CXText textStyle={[looks.label, host.userNameTextBoxLabelStyle]}>
        {texts.userNameInputBoxLabel}
        <CXText textStyle={{ color: STYLES.$COLORS.RED }}> *</CXText>
      </CXText>
      <CXInputText
        accessibilityLabel={texts.userNameInputBoxLabel}
        {...host.userNameInputBoxStyle}
        testID="Onboarding__NameInput"
        inputText={name}
        onType={setName}
        onSubmitEditing={() => goOn?.()}
        maxLength={limit}
        inputTextStyle={[looks.field, host.userNameInputBoxStyle?.inputTextStyle]}
      />
      <CXText textStyle={[looks.counter, { color: secondaryText }]}>{`${name.length}/${limit}`}</CXText>
    </ScrollView>
  );
}

function ProfilePicture() {
  // A host's own handler replaces the provider's picking, along with its checks of size and type.
  const { onPickProfileImageClickedProp } = useUserOnboardingCallbacksContext();
  // Holds a newly picked picture before the stored one. With neither, the 'Profile' drawing fills
  // the circle.
  const { isEditing, imageUrl, onPickProfileImageClicked } = useUserOnboardingContext();
  // Host styles follow the defaults and so win over them, but `pressedLook` comes last on the
  // button, so a press stays visible whatever the host sets.
  const host = STYLES.$USER_ONBOARDING_SCREEN_STYLES;
  return (
    <View style={looks.circle}>
      {imageUrl ? (
        <Picture source={{ uri: imageUrl }} style={[looks.picture, host.userProfilePictureImageStyles]} />
      ) : (
        <View style={looks.picture}>
          <CXIcon drawing="Profile" width={64} height={64} />
        </View>
      )}
      <TouchArea
        accessibilityRole="button"
        accessibilityLabel="Choose a picture"
        testID="Onboarding__PictureButton"
        onPress={onPickProfileImageClickedProp ?? onPickProfileImageClicked}
        style={({ pressed }) => [
          looks.pick,
          { backgroundColor: STYLES.$COLORS.PRIMARY },
          host.pickImageButtonStyles,
          pressed && pressedLook,
        ]}
      >
        <CXIcon
          drawing={isEditing ? 'Edit' : 'Camera'}
          color="white"
          width={20}
          height={20}
          {...host.pickImageIconStyles}
        />
      </TouchArea>
    </View>
  );
}

/*
 * Holds the state of the name form and stores it. What `store` does depends on the way in: a first
 * visit without `withAPIKeySecurity` signs in with the name and picture, while the other cases
 * edit a member who already exists. Failures travel back as values through `store` to
 * `onCTAButtonClicked`, which shows the toast or navigates. The picture stays on the device until
 * the form is sent, so picking another one before that uploads nothing.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { backKey } from '@/platform/backKey';
import { pickers } from '@/platform/pickers';
import type { PickedMedia } from '@/platform/pickers/types';
import type { CXFeedClient } from '../../client/CXFeedClient';
import { hasFailed, type NotDone } from '../../client/CXFeedResponse';
import { MAX_IMAGE_FILE_SIZE, NO_CONNECTION, SOMETHING_WENT_WRONG } from '../../client/constants';
import { FeedScreenNames } from '../../client/screenNames';
import type { CXMember } from '../../client/served';
import { uploadFilesToAWS } from '../../client/uploadFilesToAWS';
import { getMemberState, showToastMessage } from '../../store/actions';
import { useAppDispatch, useFeedClient } from '../../store/ContextProvider';
import type { FeedScreenProps } from '../routes';
import { useCXFeed } from '../startup/CXFeedContext';
import { UserOnboardingContext } from './UserOnboardingContext';

const PICTURE_TYPES = ['image/png', 'image/jpeg', 'image/jpg'];

/**
 * Gives the member, or the failure unchanged, so callers have to ask `hasFailed` before they use
 * it.
 */
async function findMember(client: CXFeedClient) {
  const state = await client.getMemberState(undefined);
  return hasFailed(state) ? state : state.data.member;
}

interface ProviderProps extends FeedScreenProps<'UserOnboardingScreen'> {
  children: ReactNode;
}

/** A member's name and picture: chosen before the first visit, changed later. */
export function UserOnboardingContextProvider({ navigation, route, children }: ProviderProps) {
  const myClient = useFeedClient();
  const dispatch = useAppDispatch();
  const { onBoardUser, withAPIKeySecurity, callInitiateAPI, enterFeed, ...feed } = useCXFeed();
  const isEditing = route.params?.action === 'EDIT_PROFILE';
  const [name, setName] = useState('');
  const [member, setMember] = useState<CXMember>();
  const [profileImage, setProfileImage] = useState<PickedMedia>();
  const [loading, setLoading] = useState(false);
  // A ref changes at once, whereas `loading` changes with the next render; two quick presses would
  // both find `loading` false and store twice.
  const isBusy = useRef(false);
  const isOnline = useSelector(selectIsOnline);
  const showToast = (message: string) => dispatch(showToastMessage({ isToast: true, message }));

  useEffect(() => {
    if (!isEditing) return;
    // A failure is passed over here, since `store` asks for the member again if none is held.
    findMember(myClient).then((found) => {
      if (hasFailed(found)) return;
      setMember(found);
      // A name typed before the answer came is kept.
      setName((typed) => typed || found.name || '');
    });
  }, [isEditing, myClient]);

  const { handleOnBoardingUserGestureBackPress } = feed;
  useEffect(() => {
    // Listens to the back key only while `onBoardUser` is set, and stops when the screen goes.
    if (!onBoardUser) return;
    return backKey.subscribe(() => {
      handleOnBoardingUserGestureBackPress?.();
      return false;
    });
  }, [onBoardUser, handleOnBoardingUserGestureBackPress]);

  async function onPickProfileImageClicked() {
    // A picker that fails is treated like one closed without a choice: nothing changes.
    const { assets = [] } = await pickers.selectImageVideo('photo', 1).catch(() => ({ assets: [] }));
    const [picture] = assets;
    if (!picture) return;
    const { fileSize = 0, type } = picture;
    // A picture of unknown size is refused like one that is too large, as its size can't be
    // checked. One of exactly the maximum is refused too.
    if (!fileSize || fileSize >= MAX_IMAGE_FILE_SIZE) showToast('Image should be less than 5 MB');
    else if (!PICTURE_TYPES.includes(type)) showToast('Only PNG or JPEG format is allowed');
    else setProfileImage(picture);
  }

  /** Nothing when the upload fails: the member is told, and goes on without a new picture. */
  async function uploadProfileImage(): Promise<string | undefined> {
    if (!profileImage) return undefined;
    const { uri: url, type: format, fileName: name } = profileImage;
    // The time keeps a second upload of the same file name from getting the same key.
    const key = `files/profile/${feed.userUniqueId}/${name}-${Date.now()}`;
    const stored = await uploadFilesToAWS({ url, format, name }, { key }).catch(() =>
      showToast(SOMETHING_WENT_WRONG),
    );
    return stored?.Location;
  }

  async function store(): Promise<object | NotDone> {
    const userName = name.trim();
    if (!isEditing && !withAPIKeySecurity) return callInitiateAPI(userName, await uploadProfileImage());
    // The service forgets a picture that isn't sent again.
    const held = member ?? (await findMember(myClient));
    // Ends before the upload, so no picture is sent for a member who couldn't be found.
    if (hasFailed(held)) return held;
    const edited = await myClient.editProfile({
      imageUrl: (await uploadProfileImage()) ?? held.imageUrl ?? '',
      userUniqueId: held.userUniqueId,
      userName,
      name: userName,
    });
    if (hasFailed(edited)) return edited;
    // An edit reads the member into the store again; a first visit goes on into the feed, and a
    // failure of either reaches the caller.
    return isEditing ? dispatch(getMemberState()) : enterFeed();
  }

  async function onCTAButtonClicked() {
    if (isBusy.current) return;
    // Checked before `isBusy` is set, or a press while offline would block the later ones.
    if (!isOnline) return showToast(NO_CONNECTION);
    isBusy.current = true;
    setLoading(true);
    const outcome = await store();
    // Released before the outcome is looked at, so the form can be sent again after a failure.
    isBusy.current = false;
    setLoading(false);
    if (hasFailed(outcome)) showToast('Something went wrong, try again later');
    else if (isEditing && navigation.canGoBack()) {
      // Sent before going back. Where there is nothing to go back to, the feed replaces this
      // screen instead.
      dispatch({ type: 'REFRESH_FROM_ONBOARDING_SCREEN', body: { refresh: true } });
      navigation.goBack();
    } else if (isEditing) navigation.replace(FeedScreenNames.UNIVERSAL_FEED);
  }

  const value = {
    navigation,
    isEditing,
    name,
    setName,
    imageUrl: profileImage?.uri ?? member?.imageUrl ?? '',
    profileImage,
    loading,
    onPickProfileImageClicked,
    onCTAButtonClicked,
  };
  return <UserOnboardingContext value={value}>{children}</UserOnboardingContext>;
}

// The feed's single views, for hosts that draw screens of their own.

export { CXMemberListItem } from './screens/likes/CXMemberListItem';
export { CXNotificationFeedItem } from './screens/notifications/CXNotificationFeedItem';
export { UserOnboardingComponent as UserOnboardingScreen } from './screens/onboarding/UserOnboardingComponent';
export { CXPost } from './views/card/CXPost';
export { CXPostContent } from './views/card/CXPostContent';
export { CXPostFooter } from './views/card/CXPostFooter';
export { CXPostHeader } from './views/card/CXPostHeader';
export { CXCommentItem } from './views/comments/CXCommentItem';
export { CXHeader } from './views/header/CXHeader';
export { CXToast } from './views/header/CXToast';
export { CXButton } from './views/kit/CXButton';
export { CXIcon } from './views/kit/CXIcon';
export { CXImage } from './views/kit/CXImage';
export { CXInputText } from './views/kit/CXInputText';
export { CXLoader } from './views/kit/CXLoader';
export { CXProfilePicture } from './views/kit/CXProfilePicture';
export { CXText } from './views/kit/CXText';
export type * from './views/kit/props';
export { CXCarousel, CXCreatePostCarousel } from './views/media/CXCarousel';
export { CXDocument } from './views/media/CXDocument';
export { CXLinkPreview } from './views/media/CXLinkPreview';
export { CXPostMedia } from './views/media/CXPostMedia';
export { CXVideo } from './views/media/CXVideo';
export { CXVideoPlayer } from './views/media/CXVideoPlayer';

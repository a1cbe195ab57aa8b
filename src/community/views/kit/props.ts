import type { ReactNode, Ref } from 'react';
import type {
  ColorValue,
  GestureResponderEvent,
  ImageStyle,
  PressableProps,
  StyleProp,
  TextInput,
  TextInputProps,
  TextProps,
  TextStyle,
  ViewStyle,
} from 'react-native';
import type { LinedTextProps } from '@/platform/linedText/types';
import type { IconName } from '@/ui/icons/Icon';

/** The kit's properties: screens give them, and hosts describe texts, icons and buttons with them. */
export interface CXTextProps extends Omit<TextProps, 'style' | 'numberOfLines' | 'onTextLayout'> {
  onTextLayout?: LinedTextProps['onTextLayout'];
  textStyle?: StyleProp<TextStyle>;
  maxLines?: number;
}

export interface CXIconProps {
  /** One of the app's own drawings: a host's picture takes its place. */
  drawing?: IconName;
  /** The filled form of the drawing. */
  isFilled?: boolean;
  /** At most one of `assetPath` and `iconUrl`. */
  assetPath?: number;
  iconUrl?: string;
  color?: ColorValue;
  width?: number;
  height?: number;
  boxFit?: 'contain' | 'cover';
  iconStyle?: StyleProp<ImageStyle>;
  boxStyle?: StyleProp<ViewStyle>;
}

export interface CXButtonProps
  extends Pick<PressableProps, 'accessibilityLabel' | 'accessibilityState' | 'hitSlop'> {
  onTap?(event: GestureResponderEvent): void;
  text?: CXTextProps;
  icon?: CXIconProps;
  placement?: 'start' | 'end';
  /** The state at first; every press turns it. */
  isActive?: boolean;
  activeIcon?: CXIconProps;
  activeText?: CXTextProps;
  buttonStyle?: StyleProp<ViewStyle>;
  isClickable?: boolean;
}

export interface CXLoaderProps {
  size?: 'small' | 'large' | number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

export interface CXProfilePictureProps {
  imageUrl?: string;
  /** Its children are the initials. */
  fallbackText?: CXTextProps;
  size?: number;
  onTap?(): void;
  profilePictureStyle?: StyleProp<ImageStyle>;
  fallbackTextBoxStyle?: StyleProp<ViewStyle>;
}

export interface OpenProps {
  /** Shows it on the whole screen. */
  onOpen?(): void;
  openLabel?: string;
}

interface MediaProps extends OpenProps {
  /** Once its own shape is known. */
  onShape?(): void;
  width?: number;
  height?: number;
  aspectRatio?: number;
  boxFit?: 'contain' | 'cover';
  boxStyle?: StyleProp<ViewStyle>;
  loaderWidget?: ReactNode;
  errorWidget?: ReactNode;
  showCancel?: boolean;
  onCancel?(url?: string): void;
  cancelButton?: CXButtonProps;
}

export interface CXImageProps extends MediaProps {
  imageUrl: string;
  imageStyle?: StyleProp<ImageStyle>;
}

export interface CXVideoProps extends MediaProps {
  postId?: string;
  videoUrl?: string;
  videoStyle?: StyleProp<ViewStyle>;
  showControls?: boolean;
  autoPlay?: boolean;
  looping?: boolean;
  playButton?: ReactNode;
  pauseButton?: ReactNode;
  showMuteUnmute?: boolean;
  /** Plays only while its post is the one that may play. */
  videoInFeed?: boolean;
  videoInCarousel?: boolean;
  currentVideoInCarousel?: string;
  showPlayPause?: boolean;
}

/** Part of a text field's value; with a `trigger` it is a mention. */
export interface InputPartType {
  trigger?: string;
  pattern?: RegExp;
  textStyle?: StyleProp<TextStyle>;
}

export interface CXInputTextProps extends Omit<TextInputProps, 'value' | 'onChangeText' | 'style'> {
  /** With mentions in their markup. */
  inputText?: string;
  onType(value: string): void;
  partTypes?: readonly InputPartType[];
  inputRef?: Ref<TextInput>;
  inputTextStyle?: StyleProp<ViewStyle>;
  textValueStyle?: StyleProp<TextStyle>;
  placeholderText?: string;
  multilineField?: boolean;
  secureText?: boolean;
  rightIcon?: CXButtonProps;
}

export interface CXHeaderProps {
  heading: string;
  subHeading?: string;
  showBackArrow?: boolean;
  onBackPress?(): void;
  backIcon?: CXIconProps;
  rightComponent?: ReactNode;
  headingViewStyle?: StyleProp<ViewStyle>;
  headingTextStyle?: StyleProp<TextStyle>;
  subHeadingTextStyle?: StyleProp<TextStyle>;
}

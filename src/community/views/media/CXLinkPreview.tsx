/*
 * Shows the first attachment as a card with the picture, title, description and address from its
 * ogTags. A part appears only if the link has it and the host hasn't set its show property to
 * false, so a link without tags still gives a card, with none of them in it. A press on the card
 * opens the address and then calls the host's onTap. The host's styles come after the card's own
 * and win over them.
 */
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Picture } from '@/platform/picture';
import { TouchArea } from '@/platform/touchArea';
import { openLink } from '../../client/links';
import type { ServedAttachment } from '../../client/served';
import { STYLES, themeColors } from '../../client/theme';
import { CancelButton } from '../kit/CancelButton';
import { pressedLook } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import type { CXButtonProps } from '../kit/props';

export interface CXLinkPreviewProps {
  /** Only the first is shown. */
  attachments: readonly ServedAttachment[];
  /**
   * Called even if the link has no address to open.
   */
  onTap?(): void;
  /**
   * Counts as yes when left out, like the three below.
   */
  showImage?: boolean;
  showTitle?: boolean;
  showDescription?: boolean;
  showLinkUrl?: boolean;
  linkPreviewBoxStyle?: StyleProp<ViewStyle>;
  linkImageStyle?: StyleProp<ImageStyle>;
  linkTitleStyle?: StyleProp<TextStyle>;
  linkDescriptionStyle?: StyleProp<TextStyle>;
  linkUrlStyle?: StyleProp<TextStyle>;
  /**
   * Unlike the parts above, the button has to be asked for.
   */
  showCancel?: boolean;
  /**
   * Without it the button can still show, but a press on it does nothing, not even the onTap in
   * cancelButton.
   */
  onCancel?(): void;
  cancelButton?: CXButtonProps;
}

/**
 * The hidden overflow cuts the picture to the card's round corners, and its fixed height of 220
 * holds its place while it loads.
 */
const looks = StyleSheet.create({
  card: { marginHorizontal: 15, marginVertical: 5, borderWidth: 1, borderRadius: 10, overflow: 'hidden' },
  image: { width: '100%', height: 220 },
  details: { paddingHorizontal: 12, paddingVertical: 14, gap: 4 },
  title: { fontSize: 16, lineHeight: 22 },
  description: { fontSize: 14, lineHeight: 20 },
  url: { fontSize: 12, lineHeight: 17, opacity: 0.8 },
});

/** A link as its page describes itself. */
export function CXLinkPreview({ attachments: [link], ...props }: CXLinkPreviewProps) {
  // Covers both an empty list and an attachment without ogTags: all four are then undefined, and
  // the checks below drop their parts.
  const { title, description, image, url } = link?.attachmentMeta.ogTags ?? {};
  // Renamed here and on the next line to the style properties they fill, for the shorthand in the
  // styles below.
  const { text, secondaryText: color } = themeColors();
  const { MEDIUM: fontFamily } = STYLES.$FONT_TYPES;
  return (
    <TouchArea
      accessibilityRole="link"
      testID="Post__LinkPreview"
      onPress={() => {
        // Opens the address as it was given. Only the text on the card is lowercased, since the
        // path of an address can depend on its case.
        if (url) openLink(url);
        props.onTap?.();
      }}
      style={({ pressed }) => [
        looks.card,
        { borderColor: STYLES.$IS_DARK_THEME ? '#3a3a3a' : color },
        props.linkPreviewBoxStyle,
        pressed && pressedLook,
      ]}
    >
      {!!image && props.showImage !== false && (
        <Picture source={{ uri: image }} style={[looks.image, props.linkImageStyle]} />
      )}
      <View style={looks.details}>
        {!!title && props.showTitle !== false && (
          <CXText
            selectable={false}
            maxLines={2}
            textStyle={[looks.title, { color: text, fontFamily }, props.linkTitleStyle]}
          >
            {title}
          </CXText>
        )}
        {!!description && props.showDescription !== false && (
          <CXText
            selectable={false}
            maxLines={3}
            textStyle={[looks.description, { color, fontFamily }, props.linkDescriptionStyle]}
          >
            {description}
          </CXText>
        )}
        {!!url && props.showLinkUrl !== false && (
          <CXText
            selectable={false}
            maxLines={1}
            textStyle={[looks.url, { color, fontFamily }, props.linkUrlStyle]}
          >
            {url.toLowerCase()}
          </CXText>
        )}
      </View>
      {props.showCancel && <CancelButton {...props.cancelButton} onCancel={props.onCancel} />}
    </TouchArea>
  );
}

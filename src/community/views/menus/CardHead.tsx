/*
 * Draws a row with a title of at most two lines and a cross that calls onClose; closing itself is
 * left to the caller.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { STYLES } from '../../client/theme';
import { CXButton } from '../kit/CXButton';
import { CXText } from '../kit/CXText';

interface CardHeadProps {
  title: string;
  /**
   * Applied last, so it can override the size and font set here.
   */
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Of the cross. */
  testID: string;
  onClose(): void;
}

/**
 * The title takes the room that the cross leaves. The cross keeps a press area of 44 by 44, and
 * its negative margin moves it 12 towards the edge.
 */
const looks = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, fontSize: 17 },
  close: { width: 44, height: 44, marginRight: -12, borderWidth: 0, backgroundColor: 'transparent' },
});

/** The title of what lies over the feed, beside the cross that closes it. */
export const CardHead = ({ title, titleStyle, style, testID, onClose }: CardHeadProps) => (
  <View style={[looks.head, style]}>
    <CXText
      accessibilityRole="header"
      selectable={false}
      maxLines={2}
      textStyle={[looks.title, { fontFamily: STYLES.$FONT_TYPES.BOLD }, titleStyle]}
    >
      {title}
    </CXText>
    <CXButton
      accessibilityLabel="Close"
      testID={testID}
      icon={{ drawing: 'Close' }}
      onTap={onClose}
      buttonStyle={looks.close}
    />
  </View>
);

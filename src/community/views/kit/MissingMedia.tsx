/*
 * Shows the media error message in red, centred on a plain box in the separator colour.
 */
import { StyleSheet, View } from 'react-native';
import { MEDIA_FETCH_ERROR } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { CXText } from './CXText';

/**
 * Absolute with all four edges at 0, the box takes its parent's size and adds none: the parent
 * needs a size of its own.
 */
const looks = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
  },
});

/** Fills the place of a picture or a film that doesn't load. */
export const MissingMedia = () => (
  <View style={[looks.box, { backgroundColor: themeColors().separator }]}>
    <CXText
      selectable={false}
      textStyle={{ color: STYLES.$COLORS.RED, textAlign: 'center', fontFamily: STYLES.$FONT_TYPES.MEDIUM }}
    >
      {MEDIA_FETCH_ERROR}
    </CXText>
  </View>
);

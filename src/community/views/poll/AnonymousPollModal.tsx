/*
 * Explains in a small centred card why an anonymous poll shows no voters. It keeps no state: the
 * button, the back key and a press beside the card all run the same onClose, and the parent
 * decides when it is mounted.
 */
import { StyleSheet, View } from 'react-native';
import { ANONYMOUS_POLL_SUB_TITLE, ANONYMOUS_POLL_TITLE } from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { CXButton } from '../kit/CXButton';
import { CXText } from '../kit/CXText';
import { cardLook, MenuModal } from '../menus/MenuModal';

/**
 * In a window 360 wide the margins leave the card at most 312; from 468 on, the limit of 420
 * holds.
 */
const looks = StyleSheet.create({
  card: { alignSelf: 'center', maxWidth: 420, marginHorizontal: 24, padding: 24, gap: 14 },
  title: { fontSize: 17, lineHeight: 24 },
  text: { fontSize: 15, lineHeight: 21 },
  button: { alignSelf: 'flex-end', minHeight: 40, paddingHorizontal: 20, borderRadius: 8 },
});

/** Whoever asks for the results of an anonymous poll learns why there are no names. */
export const AnonymousPollModal = ({ onClose }: { onClose(): void }) => (
  <MenuModal label={ANONYMOUS_POLL_TITLE} onClose={onClose} style={{ justifyContent: 'center' }}>
    <View style={[cardLook(), looks.card]}>
      <CXText accessibilityRole="header" textStyle={[looks.title, { fontFamily: STYLES.$FONT_TYPES.BOLD }]}>
        {ANONYMOUS_POLL_TITLE}
      </CXText>
      <CXText textStyle={[looks.text, { color: themeColors().secondaryText }]}>
        {ANONYMOUS_POLL_SUB_TITLE}
      </CXText>
      <CXButton
        testID="Poll__OkButton"
        text={{ children: 'OKAY' }}
        onTap={onClose}
        buttonStyle={looks.button}
      />
    </View>
  </MenuModal>
);

/*
 * Draws one row with the picture and name of the member held in the create-post context. While
 * that member isn't known the row still renders, with no image address and no name.
 */
import { StyleSheet, View } from 'react-native';
import { nameInitials } from '../../client/text';
import { STYLES } from '../../client/theme';
import { CXProfilePicture } from '../../views/kit/CXProfilePicture';
import { CXText } from '../../views/kit/CXText';
import { useCreatePostContext } from './CreatePostContext';

const looks = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 16, lineHeight: 22, textTransform: 'capitalize' },
});

/** Whose post it will be. */
export function CXUserProfileSection() {
  const { memberData } = useCreatePostContext();
  // A theme without a header gives an empty object here, so reading the picture's style doesn't
  // throw and nothing is spread onto it.
  const { profilePicture } = STYLES.$POST_LIST_STYLE.header ?? {};
  // A userNameTextStyle replaces the default name style whole, flex and capitals included; the two
  // aren't merged.
  const { $FONT_TYPES, $FONT_WEIGHT, $CREATE_POST_STYLE } = STYLES;
  return (
    <View style={looks.row}>
      <CXProfilePicture
        {...profilePicture}
        imageUrl={memberData?.imageUrl}
        fallbackText={{
          children: nameInitials(memberData?.name),
          textStyle: profilePicture?.fallbackTextStyle,
        }}
      />
      <CXText
        maxLines={1}
        textStyle={
          $CREATE_POST_STYLE.userNameTextStyle ?? [
            looks.name,
            { fontFamily: $FONT_TYPES.MEDIUM, fontWeight: $FONT_WEIGHT.MEDIUM },
          ]
        }
      >
        {memberData?.name}
      </CXText>
    </View>
  );
}

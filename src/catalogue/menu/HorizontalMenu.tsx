/*
 * Two rows are drawn: the logo with the viewer's controls, and below it a strip of links that
 * scrolls sideways. The login state in the store decides the right end of the top row: a logged-in
 * viewer gets the interests button and the profile avatar, anyone else a round button that leads
 * to the "more" tab. The links come from the caller and are drawn in the order given, keyed by
 * title, so titles must differ within one menu.
 */
import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { DEFAULT_GRADIENT } from '@/common/constants';
import { TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';
import type { MenuLink } from '@/core/settings/records';
import { selectUserLoggedIn } from '@/core/user/selectors';
import { TouchableWrapper } from '@/ui/buttons/TouchableWrapper';
import { Logo } from '@/ui/common/Logo';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/useTheme';
import { MenuInterests } from './MenuInterests';
import { MenuItem } from './MenuItem';
import { MenuProfileIndicator } from './MenuProfileIndicator';
import { menuLooks } from './menuLooks';

/**
 * `flexGrow` lets a few links stand centred across the strip, while more than fit still scroll.
 * The avatar's radius is half of its side, 35 / 2 = 17.5, which makes it a circle.
 */
const looks = {
  topRow: { justifyContent: 'space-between' },
  name: { flexShrink: 1 },
  viewer: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 35, height: 35, borderRadius: 17.5 },
  links: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 10 },
} as const;

/** The home page's header. */
export function HorizontalMenu({ menu }: { menu: MenuLink[] }) {
  const isLoggedIn = useSelector(selectUserLoggedIn);
  return (
    <>
      <View style={[menuLooks.row, looks.topRow]}>
        <View role="heading" style={looks.name}>
          <Logo style={menuLooks.logo} contentPosition="left" />
        </View>
        {isLoggedIn ? (
          <View style={looks.viewer}>
            <MenuInterests />
            <MenuProfileIndicator />
          </View>
        ) : (
          <SignInAvatar />
        )}
      </View>
      <ScrollViewRef horizontal contentContainerStyle={looks.links}>
        {menu.map((link) => (
          <MenuItem key={link.title} menuItem={link} />
        ))}
      </ScrollViewRef>
    </>
  );
}

function SignInAvatar() {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // Two colours come out whatever the theme holds. Without a theme or a gradient the default is
  // used; a gradient of one colour serves as both start and end; an empty one gives the default's
  // first colour twice.
  const [start = DEFAULT_GRADIENT[0], end = start] = useTheme()?.colors.gradient ?? DEFAULT_GRADIENT;
  return (
    <TouchableWrapper
      accessibilityLabel={t('common.signIn')}
      testID="Auth__AnonymousLoginAvatarButton"
      hitSlop={5}
      onPress={() => navigation.navigate(TabBarNavigatorScreenNames.moreTab)}
    >
      <LinearGradient colors={[start, end]} style={looks.avatar}>
        <Icon name="Profile" width={21} />
      </LinearGradient>
    </TouchableWrapper>
  );
}

/*
 * The menu is laid over a catalogue page on a shade and fades in and out with `isVisible`. The
 * home page's id from the settings decides its form: horizontal there, compact on other pages. A
 * page that has failed gets the horizontal form without links, so only its top row has content.
 * `useFade` keeps being visible apart from being mounted, so that a hidden header is removed only
 * after its fade.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { getShade } from '@/catalogue/metadata/getShade';
import type { Page } from '@/catalogue/pages/records';
import { selectHomePageId, selectMenuLinks } from '@/core/settings/selectors';
import { useDeepEqualitySelector } from '@/core/store/useDeepEqualitySelector';
import { useTheme } from '@/ui/theme/useTheme';
import { Menu } from './Menu';

interface PageHeaderProps {
  pageId: string;
  page?: Page;
  hasFailed: boolean;
  isVisible: boolean;
}

const FADE_MS = 200;

const looks = {
  layer: { position: 'absolute', top: 0, width: '100%', minHeight: 100, zIndex: 100 },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, bottom: -12 },
} as const;

/** Lies over a catalogue page, whose rows pass below it. */
export function PageHeader({ pageId, page, hasFailed, isVisible }: PageHeaderProps) {
  const { top } = useSafeAreaInsets();
  const links = useDeepEqualitySelector(selectMenuLinks);
  const homeId = useSelector(selectHomePageId);
  // The gradient below runs from bottom to top, so the shade is clear at the lower edge and has
  // the page's full colour from 35% of the height upwards.
  const shade = getShade(useTheme(), 0, 0.35);
  const { opacity, isShown } = useFade(isVisible);
  if (!isShown) return null;

  const isHome = pageId === homeId;
  // On the home page the link to itself is left out.
  const otherLinks = isHome ? links.filter(({ uuid }) => uuid !== homeId) : links;
  return (
    <Animated.View pointerEvents="box-none" style={[looks.layer, { paddingTop: top, opacity }]}>
      <LinearGradient
        {...shade}
        pointerEvents="none"
        start={{ x: 0, y: 1 }}
        end={{ x: 0, y: 0 }}
        style={looks.backdrop}
      />
      <Menu
        menu={hasFailed ? [] : otherLinks}
        compact={!hasFailed && !isHome}
        showFilters={!!page?.settings?.assetType}
      />
    </Animated.View>
  );
}

/** Keeps what has become invisible until it has faded. */
function useFade(isVisible: boolean) {
  const opacity = useRef(new Animated.Value(isVisible ? 1 : 0)).current;
  const [isShown, setIsShown] = useState(isVisible);

  // Going in, the header is mounted as its fade starts; going out, it is unmounted by the callback
  // at the end. When `isVisible` changes midway, the cleanup stops the running fade, whose
  // callback then gets `finished` as false, so a header that is wanted again isn't removed.
  useEffect(() => {
    if (isVisible) setIsShown(true);
    const animation = Animated.timing(opacity, {
      toValue: isVisible ? 1 : 0,
      duration: FADE_MS,
      useNativeDriver: true,
    });
    animation.start(({ finished }) => finished && !isVisible && setIsShown(false));
    return () => animation.stop();
  }, [isVisible, opacity]);

  return { opacity, isShown };
}

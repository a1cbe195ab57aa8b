/*
 * Presents one title in a large frame: picture at the back, then on a tablet an area that opens
 * the details, then texts and buttons. What the watch button plays comes from useJumbotronPlayback
 * and may be another asset than the one shown, so the title, the details and the watchlist use the
 * asset passed in. Device and theme choose the styles; the device also chooses the set of buttons.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AssetTitle } from '@/catalogue/metadata/AssetTitle';
import { LiveMetadata } from '@/catalogue/metadata/LiveMetadata';
import { TagMetadata } from '@/catalogue/metadata/TagMetadata';
import { useMoveToAsset } from '@/catalogue/moves/useMoveToAsset';
import { TILE_MARGIN } from '@/catalogue/tiles/tileShapes';
import { WatchlistToggle } from '@/catalogue/watchlist/WatchlistToggle';
import type { Asset } from '@/common/asset';
import { CommonScreenNames } from '@/core/navigation/screenNames';
import { selectIsAnonymous } from '@/core/user/selectors';
import { useIsTablet } from '@/platform/device';
import { Description } from '@/ui/common/Description';
import type { AppTheme } from '@/ui/theme/AppTheme';
import { createStyles, useThemedStyles } from '@/ui/theme/useTheme';
import { getPictureLooks, JumbotronPicture } from './JumbotronPicture';
import { MobileButtons } from './MobileButtons';
import { TabletButtons } from './TabletButtons';
import { useJumbotronPlayback } from './useJumbotronPlayback';

/**
 * Width divided by height. It sets the least height of the frame on a tablet, unless the window is
 * too low for it.
 */
const TABLET_ASPECT_RATIO = 1.77;

const styles = (theme: AppTheme | undefined, isTablet: boolean) => {
  // Shared by the content and the metadata within it, so that the texts and the buttons line up:
  // at the left on a tablet, in the middle on a phone.
  const align = isTablet ? 'flex-start' : 'center';
  return createStyles({
    frame: { justifyContent: 'flex-end', width: '100%', marginTop: isTablet ? 75 : 0 },
    // Below the menu, whose texts may be large.
    content: { alignItems: align, paddingTop: isTablet ? 40 : 115, paddingHorizontal: TILE_MARGIN },
    metadata: { alignSelf: 'stretch', alignItems: align },
    // Phones may break a row that is just as wide as its tags.
    tags: { width: isTablet ? '45%' : '100%' },
    description: { width: '45%', marginTop: 14, marginBottom: 24 },
    descriptionText: {
      fontSize: 16,
      color: theme?.colors.white100,
      textShadowOffset: { width: 2, height: 2 },
      textShadowRadius: 4,
      textShadowColor: theme?.colors.black20,
    },
    buttons: { flexDirection: 'row', alignItems: 'center', marginTop: 5, marginBottom: isTablet ? 30 : 0 },
    // The last button brings a margin for the watchlist button, which isn't there.
    withoutWatchlist: { marginRight: -16 },
  });
};

/** The large row of a page that presents one title. */
export const Jumbotron = memo(function Jumbotron({ asset }: { asset?: Asset }) {
  // The check stands in a component of its own because hooks can't follow an early return. Hero
  // can thus rely on an asset in all of its hooks.
  return asset ? <Hero asset={asset} /> : null;
});

function Hero({ asset }: { asset: Asset }) {
  const isTablet = useIsTablet();
  const looks = useThemedStyles(styles, isTablet);
  const isAnonymous = useSelector(selectIsAnonymous);
  const moveToAsset = useMoveToAsset();
  // Spread into the buttons before onPressDetails is set, so the details button leads to the title
  // shown, even when the watch button plays one of its episodes.
  const playback = useJumbotronPlayback(asset);
  const navigation = useNavigation();
  // At 1280 by 800 a tablet gets 640, as the width would give about 723; upright, at 800 by 1280,
  // it gets about 452. A phone takes its height from getPictureLooks, which JumbotronPicture uses
  // too, so frame and picture keep matching when the window turns.
  const { width, height } = useWindowDimensions();
  // Held sideways, a tablet would show the buttons only after scrolling.
  const minHeight = isTablet
    ? Math.min(width / TABLET_ASPECT_RATIO, height * 0.8)
    : getPictureLooks(isTablet).phoneHeight;
  // The capital letter matters: JSX takes a lower-case name for a built-in element and not for a
  // variable. Both sets must accept the same props, as they are rendered by one line.
  const Buttons = isTablet ? TabletButtons : MobileButtons;

  // Later children lie above earlier ones, so the order decides who gets a press. The content lets
  // presses between its children through, and the metadata takes none at all, which leaves the
  // title and the free space to the tablet's press area. The buttons keep their own presses.
  return (
    <View style={[looks.frame, { minHeight }]}>
      <JumbotronPicture asset={asset} />
      {isTablet && (
        // Behind the buttons, not around them: a press on one that is disabled doesn't open the details.
        <Pressable
          testID="Jumbotron__OpenArea"
          accessibilityRole="link"
          accessibilityLabel={asset.name}
          onPress={() => navigation.navigate(CommonScreenNames.asset, { assetId: asset.id })}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View pointerEvents="box-none" style={looks.content}>
        <View pointerEvents="none" style={looks.metadata}>
          <AssetTitle isRow asset={asset} shouldGetCenteredLogo />
          <View style={looks.tags}>
            <TagMetadata asset={asset} isCentred={!isTablet} />
          </View>
          <LiveMetadata asset={asset} jumbotron />
        </View>
        {isTablet && (
          <View style={looks.description}>
            <Description content={asset.description} textStyle={looks.descriptionText} />
          </View>
        )}
        <View style={[looks.buttons, isAnonymous && looks.withoutWatchlist]}>
          <Buttons {...playback} onPressDetails={() => moveToAsset(asset)} />
          {!isAnonymous && <WatchlistToggle asset={asset} />}
        </View>
      </View>
    </View>
  );
}

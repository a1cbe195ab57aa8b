/*
 * Shows the pictures and films of a post one per page, with a bar over them that leads back. The
 * route's params give the attachments and the first page; from then on index says which page is
 * shown, moved by Pager and by the arrow keys through turnPage. ZoomImage reports when it is
 * enlarged; that state is handed to Pager as its lock and checked in turnPage. The pages get their
 * size from the measured frame.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useEffectEvent } from '@/common/useEffectEvent';
import { arrowKeys } from '@/platform/arrowKeys';
import { Picture } from '@/platform/picture';
import { IMAGE_ATTACHMENT_TYPE, VIDEO_ATTACHMENT_TYPE } from '../../client/constants';
import { CallBack } from '../../client/holders';
import { STYLES } from '../../client/theme';
import { useAppDispatch } from '../../store/ContextProvider';
import { CXButton } from '../../views/kit/CXButton';
import { CXText } from '../../views/kit/CXText';
import { styledIcon } from '../../views/kit/styledIcon';
import { CXVideoPlayer } from '../../views/media/CXVideoPlayer';
import { Pager } from '../../views/media/Pager';
import type { FeedScreenProps } from '../routes';
import { useIsInFront } from '../startup/useIsInFront';
import { countMedia, describeMoment } from './describeMedia';
import { ZoomImage } from './ZoomImage';

const looks = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  bar: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingBottom: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  back: { width: 44, height: 44, borderWidth: 0, backgroundColor: 'transparent' },
  texts: { flex: 1 },
});

/** The pictures and films of a post, each on the whole screen. */
export function CarouselScreen({ navigation, route }: FeedScreenProps<'CarouselScreen'>) {
  // first counts in the list of pictures and films below, not in all attachments: with a picture,
  // a document and a film, the film is 1.
  const { dataObject, index: first } = route.params;
  // The tab bar takes its part of the window.
  const [{ width, height }, setFrame] = useState({ width: 0, height: 0 });
  const dispatch = useAppDispatch();
  const [index, setIndex] = useState(first);
  const [isEnlarged, setIsEnlarged] = useState(false);
  const media = dataObject.attachments.filter(({ attachmentType: type }) =>
    [IMAGE_ATTACHMENT_TYPE, VIDEO_ATTACHMENT_TYPE].includes(type),
  );

  const isInFront = useIsInFront();
  // The subscription below lasts while the screen is in front, so the handler goes through
  // useEffectEvent to see the index and isEnlarged of the latest drawing.
  const turnPage = useEffectEvent((direction: number) => {
    const next = index + direction;
    // Beyond either end there is no entry, so the page stays: of three, index 2 plus 1 is 3 and
    // media[3] is undefined.
    if (!isEnlarged && media[next]) setIndex(next);
  });
  useEffect(
    () => (isInFront ? arrowKeys.subscribe((direction) => turnPage(direction)) : undefined),
    [isInFront],
  );

  useEffect(
    () => () => {
      // Runs as the screen goes away, not when it appears, and sets the status bar and the flag
      // back for what is shown next.
      dispatch({ type: 'STATUS_BAR_STYLE', body: { color: STYLES.$STATUS_BAR_STYLE.default } });
      dispatch({ type: 'SET_FLOW_TO_CAROUSEL_SCREEN', body: { flowToCarouselScreen: false } });
    },
    [dispatch],
  );

  return (
    <View style={looks.screen} onLayout={({ nativeEvent }) => setFrame(nativeEvent.layout)}>
      <Pager
        items={media}
        keyOf={({ attachmentMeta }, place) => `${attachmentMeta.url}_${place}`}
        index={index}
        onIndexChange={setIndex}
        isLocked={isEnlarged}
        renderItem={({ attachmentType, attachmentMeta: { url = '', ...meta } }, _, isShown) => {
          if (attachmentType === IMAGE_ATTACHMENT_TYPE) {
            return <ZoomImage url={url} width={width} height={height} onZoomChange={setIsEnlarged} />;
          }
          // Only the page in view holds a player, so leaving a film's page unmounts it; until then
          // and after, its thumbnail stands there.
          if (isShown) {
            return (
              <View style={{ width, height }}>
                <CXVideoPlayer url={url} duration={meta.duration} />
              </View>
            );
          }
          return (
            <Picture source={{ uri: meta.thumbnailUrl }} contentFit="contain" style={{ width, height }} />
          );
        }}
      />
      <CarouselHeader
        title={dataObject.user?.name ?? ''}
        details={[countMedia(media), describeMoment(dataObject.createdAt || Date.now())]}
        onBackPress={() => {
          const { onBackPressOnCarouselScreen } = CallBack.cxFeedInterface ?? {};
          // A host with this callback takes over the whole step: goBack isn't called, so the host
          // has to leave the screen.
          if (onBackPressOnCarouselScreen) onBackPressOnCarouselScreen();
          else navigation.goBack();
        }}
      />
    </View>
  );
}

interface CarouselHeaderProps {
  title: string;
  details: string[];
  onBackPress(): void;
}

/**
 * Empty details drop out before the join, so a lone one stands without a dot: ['2 photos', '']
 * gives "2 photos".
 */
function CarouselHeader({ title, details, onBackPress }: CarouselHeaderProps) {
  const { top } = useSafeAreaInsets();
  const { $CAROUSEL_SCREEN_STYLE: host, $COLORS, $FONT_TYPES } = STYLES;
  // Without a path nothing is added to the icon and its own drawing stands. A local path has to be
  // numeric, since Number() makes NaN of other text.
  const { backIconPath: path, isBackIconLocalPath } = host;
  return (
    <View style={[looks.bar, { paddingTop: top + 8 }]}>
      <CXButton
        accessibilityLabel="Go back"
        testID="Carousel__BackButton"
        icon={styledIcon(
          {
            drawing: 'BackArrow',
            color: '#ffffff',
            ...(path && (isBackIconLocalPath ? { assetPath: Number(path) } : { iconUrl: String(path) })),
          },
          host.backIconStyle,
        )}
        onTap={onBackPress}
        buttonStyle={looks.back}
      />
      <View style={looks.texts}>
        <CXText
          selectable={false}
          maxLines={1}
          textStyle={[
            { color: $COLORS.TERTIARY, fontSize: 16, fontFamily: $FONT_TYPES.BOLD },
            host.headerTitle,
          ]}
        >
          {title}
        </CXText>
        <CXText
          selectable={false}
          maxLines={1}
          textStyle={[
            { color: $COLORS.TERTIARY, fontSize: 12, fontFamily: $FONT_TYPES.MEDIUM },
            host.headerSubtitle,
          ]}
        >
          {details.filter(Boolean).join(' • ')}
        </CXText>
      </View>
    </View>
  );
}

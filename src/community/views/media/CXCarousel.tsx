/*
 * Lays a post's pictures and films out as pages with a row of dots below. The pager and the dots
 * both set the same chosen page, and the address of that page is passed to the films so that they
 * can tell whether they are the current one. The first page gives the aspect ratio for all, which
 * keeps the box at one height from page to page. A removal goes to the host with the page's
 * position or, if the carousel has no handler, to the handler of the item.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TouchArea } from '@/platform/touchArea';
import { IMAGE_ATTACHMENT_TYPE, VIDEO_ATTACHMENT_TYPE } from '../../client/constants';
import type { ServedAttachment } from '../../client/served';
import { STYLES, themeColors } from '../../client/theme';
import type { CarouselPost } from '../../screens/routes';
import { CXImage } from '../kit/CXImage';
import type { CXButtonProps, CXImageProps, CXVideoProps } from '../kit/props';
import { shapeOf } from '../kit/shapes';
import { CXVideo } from './CXVideo';
import { Pager } from './Pager';
import { useOpenCarousel } from './useOpenCarousel';

export interface CXCarouselProps {
  /** What the full screen shows. */
  post: CarouselPost;
  attachments: readonly ServedAttachment[];
  carouselStyle?: StyleProp<ViewStyle>;
  paginationBoxStyle?: StyleProp<ViewStyle>;
  /**
   * Comes after the dot's own colour, and so can replace it.
   */
  activeIndicatorStyle?: StyleProp<ViewStyle>;
  inactiveIndicatorStyle?: StyleProp<ViewStyle>;
  imageItem?: Partial<CXImageProps>;
  videoItem?: CXVideoProps;
  showCancel?: boolean;
  /** Takes the position of the page to remove. */
  onCancel?(index: number): void;
  cancelButton?: CXButtonProps;
  /** Of a post that is being written. */
  isPreview?: boolean;
}

/**
 * The dots are 8 wide with gaps of 8, and their hitSlop adds 4 on the left and right: neighbouring
 * touch areas meet in the middle of the gap and don't overlap. A wider hitSlop needs a wider gap.
 */
const looks = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});

/** The pictures and films of a post side by side; a press opens them on the whole screen. */
export function CXCarousel({ post, attachments, imageItem, videoItem, ...props }: CXCarouselProps) {
  const openerOf = useOpenCarousel(post);
  // May point past the end for a while: with page 2 of three chosen and one removed, index becomes
  // 1. With no attachments it becomes -1, and the optional chaining below then gives undefined
  // addresses.
  const [chosen, setIndex] = useState(0);
  // The last page may have been removed.
  const index = Math.min(chosen, attachments.length - 1);
  const { secondaryText, primary } = themeColors();
  const current = attachments[index]?.attachmentMeta.url;
  const first = attachments[0]?.attachmentMeta.url;
  // Read once, at mounting: a ratio already kept for this address is there at once, else it is 16
  // / 9 until the first page reports its own.
  const [aspectRatio, setAspectRatio] = useState(shapeOf(first));
  // All pages take the shape of the first one.
  const shapeFor = (place: number) => ({
    aspectRatio,
    // Looks the ratio up again, so it has to be stored under this address before onShape is
    // called. Calls from other pages change nothing.
    onShape: () => place === 0 && setAspectRatio(shapeOf(first)),
  });
  const { showCancel, onCancel, cancelButton } = props;

  // Spread last on a page, so that it replaces the item's own values. The button shows if either
  // the item or the carousel asks for it.
  const cancelOf = (place: number, own?: Pick<CXVideoProps, 'showCancel' | 'onCancel'>) => ({
    showCancel: own?.showCancel || showCancel,
    onCancel: () => (onCancel ? onCancel(place) : own?.onCancel?.()),
    cancelButton,
  });

  // The order of the spreads in a page matters: imageItem and videoItem may override the shared
  // shape, but the address and the cancel handling come after them and win. Films get autoPlay as
  // true unless videoItem sets it.
  return (
    <View style={[{ backgroundColor: STYLES.$BACKGROUND_COLORS.DARK }, props.carouselStyle]}>
      <Pager
        items={attachments}
        keyOf={({ attachmentMeta }, place) => `${attachmentMeta.url}_${place}`}
        index={index}
        onIndexChange={setIndex}
        renderItem={({ attachmentType, attachmentMeta }, place) => (
          <>
            {attachmentType === IMAGE_ATTACHMENT_TYPE && (
              <CXImage
                {...shapeFor(place)}
                {...imageItem}
                {...openerOf(attachments, place)}
                imageUrl={attachmentMeta.url ?? ''}
                {...cancelOf(place, imageItem)}
              />
            )}
            {attachmentType === VIDEO_ATTACHMENT_TYPE && (
              <CXVideo
                {...shapeFor(place)}
                {...videoItem}
                {...openerOf(attachments, place)}
                videoUrl={attachmentMeta.url}
                thumbnailUrl={attachmentMeta.thumbnailUrl}
                autoPlay={videoItem?.autoPlay ?? true}
                videoInCarousel
                currentVideoInCarousel={current}
                showMuteUnmute
                isPreview={props.isPreview}
                {...cancelOf(place, videoItem)}
              />
            )}
          </>
        )}
      />
      <View style={[looks.dots, props.paginationBoxStyle]}>
        {attachments.map((_, place) => (
          <TouchArea
            key={place}
            accessibilityRole="button"
            accessibilityLabel={`Page ${place + 1}`}
            testID="Carousel__PageButton"
            hitSlop={{ top: 12, right: 4, bottom: 12, left: 4 }}
            onPress={() => setIndex(place)}
            style={[
              looks.dot,
              { backgroundColor: place === index ? primary : secondaryText },
              place === index ? props.activeIndicatorStyle : props.inactiveIndicatorStyle,
            ]}
          />
        ))}
      </View>
    </View>
  );
}

/** The same for a post that is being written. */
export const CXCreatePostCarousel = (props: CXCarouselProps) => <CXCarousel {...props} isPreview />;

/*
 * Builds the label and press handler that turn a picture or film into a button for the carousel
 * screen. The handler navigates first, then sets the status bar's style and the flag that mutes
 * the feed's films.
 */
import { useNavigation } from '@react-navigation/native';
import { IMAGE_ATTACHMENT_TYPE } from '../../client/constants';
import { FeedScreenNames } from '../../client/screenNames';
import type { ServedAttachment } from '../../client/served';
import { STYLES } from '../../client/theme';
import type { CarouselPost, FeedNavigation } from '../../screens/routes';
import { useAppDispatch } from '../../store/ContextProvider';

/** Makes a picture or film of a post a button that opens it on the whole screen, among the others. */
export function useOpenCarousel(dataObject: CarouselPost) {
  const navigation = useNavigation<FeedNavigation>();
  const dispatch = useAppDispatch();
  return (media: readonly ServedAttachment[], index: number) => {
    // Whatever isn't a picture is called a film.
    const kind = media[index]?.attachmentType === IMAGE_ATTACHMENT_TYPE ? 'picture' : 'film';
    // Index 2 of four gives " 3 of 4"; a single medium gets no place.
    const place = media.length > 1 ? ` ${index + 1} of ${media.length}` : '';
    return {
      openLabel: `Open ${kind}${place}`,
      onOpen() {
        // The route gets the whole post and the index, not the media list.
        navigation.navigate(FeedScreenNames.CAROUSEL_SCREEN, { dataObject, index });
        dispatch({ type: 'STATUS_BAR_STYLE', body: { color: STYLES.$STATUS_BAR_STYLE['light-content'] } });
        dispatch({ type: 'SET_FLOW_TO_CAROUSEL_SCREEN', body: { flowToCarouselScreen: true } });
      },
    };
  };
}

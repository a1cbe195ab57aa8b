import { useNavigation } from '@react-navigation/native';
import { FeedScreenNames } from '../../client/screenNames';
import { STYLES } from '../../client/theme';
import type { CarouselPost, FeedNavigation } from '../../screens/routes';
import { useAppDispatch } from '../../store/ContextProvider';

/** Opens the pictures and films of a post on the whole screen, at one of them. */
export function useOpenCarousel() {
  const navigation = useNavigation<FeedNavigation>();
  const dispatch = useAppDispatch();
  return (dataObject: CarouselPost, index: number) => {
    navigation.navigate(FeedScreenNames.CAROUSEL_SCREEN, { dataObject, index });
    dispatch({ type: 'STATUS_BAR_STYLE', body: { color: STYLES.$STATUS_BAR_STYLE['light-content'] } });
    dispatch({ type: 'SET_FLOW_TO_CAROUSEL_SCREEN', body: { flowToCarouselScreen: true } });
  };
}

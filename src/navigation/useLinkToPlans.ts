import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { navigate } from '@/core/navigation/navigationRef';
import { TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';
import { selectFirebaseUserId } from '@/core/user/selectors';
import { links } from '@/platform/links';
import { getLinkedPath } from './linkedPath';

/** The link that starts the app is followed before it is known who is here, and so before the plans have a tab. */
export function useLinkToPlans(hasPlans: boolean) {
  const isSomebodyKnown = useSelector(selectFirebaseUserId) !== undefined;
  const isFollowed = useRef(false);

  useEffect(() => {
    if (!isSomebodyKnown || isFollowed.current) return;
    isFollowed.current = true;
    if (!hasPlans) return;
    links.launchUrl().then((url) => {
      if (url && getLinkedPath(url) === '/plans') navigate(TabBarNavigatorScreenNames.plansTab);
    });
  }, [isSomebodyKnown, hasPlans]);
}

import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { navigate } from '@/core/navigation/navigationRef';
import { TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';
import { selectFirebaseUserId } from '@/core/user/selectors';
import { links } from '@/platform/links';
import { getLinkedPath } from './linkedPath';

/** Each store is one start of the app, during which the tabs may be made anew. */
const followedIn = new WeakSet<object>();

/** The link that starts the app is followed before it is known who is here, and so before the plans have a tab. */
export function useLinkToPlans(hasPlans: boolean) {
  const isSomebodyKnown = useSelector(selectFirebaseUserId) !== undefined;
  const store = useStore();

  useEffect(() => {
    if (!isSomebodyKnown || followedIn.has(store)) return;
    followedIn.add(store);
    if (!hasPlans) return;
    links.launchUrl().then((url) => {
      if (url && getLinkedPath(url) === '/plans') navigate(TabBarNavigatorScreenNames.plansTab);
    });
  }, [isSomebodyKnown, hasPlans, store]);
}

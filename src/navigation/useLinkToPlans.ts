import { useEffect } from 'react';
import { useSelector, useStore } from 'react-redux';
import { navigate } from '@/core/navigation/navigationRef';
import { TabBarNavigatorScreenNames } from '@/core/navigation/screenNames';
import { selectFirebaseUser } from '@/core/user/selectors';
import { links } from '@/platform/links';
import { getLinkedPath } from './linkedPath';

/** Each store is one start of the app, during which the tabs may be made anew. */
const followedIn = new WeakSet<object>();

/** The link that starts the app is followed before it is known who is here, and so before the plans have a tab. */
export function useLinkToPlans(hasPlans: boolean) {
  const isKnown = useSelector(selectFirebaseUser) !== undefined;
  const store = useStore();

  useEffect(() => {
    if (!isKnown || followedIn.has(store)) return;
    followedIn.add(store);
    if (!hasPlans) return;
    links.launchUrl().then((url) => {
      if (url && getLinkedPath(url) === '/plans') navigate(TabBarNavigatorScreenNames.plansTab);
    });
  }, [isKnown, hasPlans, store]);
}

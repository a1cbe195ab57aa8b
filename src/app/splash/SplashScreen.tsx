import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import type { PagesState } from '@/catalogue/pages/reducer';
import { selectIsOnline } from '@/core/settings/selectors';
import type { AppDataState } from '@/core/store/appActions';
import { RequestStatuses } from '@/core/store/asyncAction';
import { selectFirebaseUserId } from '@/core/user/selectors';
import { Splash } from '@/platform/splash';

/** One request of the first screen leads to the next. */
const QUIET_MS = 100;

type State = { app: AppDataState; pages: PagesState } & Parameters<typeof selectFirebaseUserId>[0] &
  Parameters<typeof selectIsOnline>[0];

const selectIsPageThere = ({ pages }: State) => !!pages.pagesData;

/** Of other screens nobody knows when they are complete. */
const selectIsQuiet = (state: State) =>
  // Without a connection nobody is signed in, nor asked for anything.
  (!!selectFirebaseUserId(state) || !selectIsOnline(state)) &&
  state.app.requestActions.every(({ status }) => status !== RequestStatuses.PENDING);

/** A film over the first page, which loads meanwhile. */
export function SplashScreen() {
  const isPageThere = useSelector(selectIsPageThere);
  const isQuiet = useSelector(selectIsQuiet);
  const [staysQuiet, setStaysQuiet] = useState(false);

  useEffect(() => {
    if (!isQuiet) return;
    const timer = setTimeout(setStaysQuiet, QUIET_MS, true);
    return () => clearTimeout(timer);
  }, [isQuiet]);

  return <Splash isPageThere={isPageThere || staysQuiet} />;
}

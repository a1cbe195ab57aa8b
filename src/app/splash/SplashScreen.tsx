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
/** A request that hangs, or is sent again and again, doesn't hide for long what is there without it. */
const PATIENCE_MS = 3000;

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
  const [hasWaited, setHasWaited] = useState(false);

  useEffect(() => {
    const timer = setTimeout(setHasWaited, isQuiet ? QUIET_MS : PATIENCE_MS, true);
    return () => clearTimeout(timer);
  }, [isQuiet]);

  return <Splash isPageThere={isPageThere || hasWaited} />;
}

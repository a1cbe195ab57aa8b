import { appState } from '@/platform/appState';

/** For what Android doesn't show while the app is out of sight, without saying so. */
export function whenSeen(show: () => void) {
  if (appState.current() !== 'background') {
    show();
    return;
  }
  const unsubscribe = appState.subscribe((status) => {
    if (status === 'background') return;
    unsubscribe();
    show();
  });
}

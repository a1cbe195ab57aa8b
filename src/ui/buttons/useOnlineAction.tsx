import { useState } from 'react';
import { useStore } from 'react-redux';
import { selectIsOnline } from '@/core/settings/selectors';
import { OfflineModal } from './OfflineModal';

/** For what needs a connection: `run` shows the notice instead while there is none. */
export function useOnlineAction(action?: () => void) {
  // Read at the press: a subscription in each tile would draw them all anew at every change.
  const store = useStore<Parameters<typeof selectIsOnline>[0]>();
  const [isNoticeVisible, setIsNoticeVisible] = useState(false);

  return {
    run: () => (selectIsOnline(store.getState()) === false ? setIsNoticeVisible(true) : action?.()),
    offlineNotice: isNoticeVisible && <OfflineModal isVisible setIsVisible={setIsNoticeVisible} />,
  };
}

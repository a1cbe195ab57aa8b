import { loadPart } from './loadPart';
import { useCheckIfChromecastInActiveState } from './useCheckIfChromecastInActiveState';

const RemoteControllerView = loadPart(() => import('./remote/RemoteControllerView'), 'RemoteControllerView');

/** For the place above the tabs: the remote controller, once a television is connected. */
export const CastingRemote = () => useCheckIfChromecastInActiveState() && <RemoteControllerView />;

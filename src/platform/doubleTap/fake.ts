export { bringsControls, DoubleTapGuard, useCovering } from './index';

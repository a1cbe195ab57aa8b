export { DoubleTapGuard, useCovering } from './index';

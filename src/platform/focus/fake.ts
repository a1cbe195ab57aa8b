export { KeptFocus } from './index';

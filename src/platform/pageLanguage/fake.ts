export { setPageLanguage } from './index';

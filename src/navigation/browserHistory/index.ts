/**
 * By itself the navigator keeps with each entry of the browser's history how all screens were, and the browser's keys
 * bring them all back like that. Only a step back that takes away one screen, or one visit of a tab, is made as by the
 * app's own back button, which begins in the tab in front. The functions here mend what goes wrong with it. They hang
 * on an option that the navigator calls unstable: there is no other way to come between.
 */
export { forgetFormerScreens } from './forgetFormerScreens';
export { keepEveryVisit } from './keepEveryVisit';

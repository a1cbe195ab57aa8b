/**
 * Gives the route names as constant strings, in one object for each area of the app. Names that
 * several areas share mostly come from CommonScreenNames, and "as const" keeps their literal
 * types. Checks such as isAtScreen compare the bare string, so two entries with the same value
 * count as the same screen.
 */
export const CommonScreenNames = {
  asset: 'ASSET',
  player: 'PLAYER',
  register: 'REGISTER',
} as const;

export const RootNavigationScreenNames = {
  main: 'MAIN',
  auth: 'AUTH',
  plans: 'PLANS',
  register: CommonScreenNames.register,
  webView: 'WEB_VIEW',
} as const;

/**
 * useResetNavigation sends homeTab and moreTab as the "screen" param of MAIN.
 */
export const TabBarNavigatorScreenNames = {
  homeTab: 'HOME_TAB',
  searchTab: 'SEARCH_TAB',
  myStuffTab: 'MY_STUFF_TAB',
  plansTab: 'PLANS_TAB',
  moreTab: 'MORE_TAB',
  communityTab: 'COMMUNITY_TAB',
} as const;

export const HomeScreenNames = {
  profileEdit: 'PROFILE_EDIT',
  offline: 'OFFLINE',
  player: CommonScreenNames.player,
  home: 'HOME',
  list: 'LIST',
  filters: 'FILTERS',
  page: 'PAGE',
  asset: CommonScreenNames.asset,
  upgrade: 'UPGRADE',
  interestsSelector: 'INTERESTS_SELECTOR',
} as const;

/**
 * isSigningIn takes every value of this object, so a name added here counts as a sign-in screen at
 * once.
 */
export const AuthScreenNames = {
  login: 'LOGIN',
  phoneAuth: 'PHONE_AUTH',
  register: CommonScreenNames.register,
  forgotPassword: 'FORGOT_PASSWORD',
  ssoWebview: 'SSO_WEBVIEW',
} as const;

export const SearchScreenNames = {
  search: 'SEARCH',
  asset: CommonScreenNames.asset,
  player: CommonScreenNames.player,
} as const;

export const MyStuffScreenNames = {
  myStuff: 'MY_STUFF',
  asset: CommonScreenNames.asset,
  player: CommonScreenNames.player,
} as const;

export const DownloadScreenNames = {
  downloadList: 'DOWNLOAD_LIST',
  downloadDetails: 'DOWNLOAD_DETAILS',
} as const;

export const ProfileScreenNames = {
  details: 'PROFILE_DETAILS',
  account: 'ACCOUNT',
  playback: 'PLAYBACK',
  appSettings: 'APP_SETTINGS',
  profileEdit: 'PROFILE_EDIT',
  activateTV: 'ACTIVATE_TV',
} as const;

/**
 * PHONE_AUTH and SSO_WEBVIEW are also values of AuthScreenNames, so isSigningIn matches them here
 * too, though it picks only the two forms from this object.
 */
export const RegisterScreenNames = {
  loginForm: 'LOGIN_FORM',
  passwordForm: 'PASSWORD_FORM',
  planForm: 'PLAN_FORM',
  paymentInProgress: 'PAYMENT_IN_PROGRESS',
  paymentSuccess: 'PAYMENT_SUCCESS',
  paymentFailed: 'PAYMENT_FAILED',
  attributedCheckout: 'ATTRIBUTED_CHECKOUT',
  paymentSummary: 'PAYMENT_SUMMARY',
  phoneAuth: 'PHONE_AUTH',
  ssoWebview: 'SSO_WEBVIEW',
} as const;

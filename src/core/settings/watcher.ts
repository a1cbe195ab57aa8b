import { all, spawn } from 'redux-saga/effects';
import { languages } from '@/common/languages';
import { HttpError } from '@/core/api/http';
import { insist } from '@/core/api/insist';
import { inTime } from '@/core/api/inTime';
import { call, put, select } from '@/core/store/effects';
import { leading, leadingPer, newest, watch } from '@/core/store/watch';
import { addTranslations } from '@/core/translation/i18n';
import { selectCurrentProfile } from '@/core/user/selectors';
import { selectViewer } from '@/core/user/viewer';
import * as actions from './actions';
import type { MenuLink } from './records';
import { selectHasProfileMenu } from './selectors';
import * as service from './service';

const watchSettings = watch(actions.fetchAppSettings, {
  take: leading,
  id: actions.fetchAppSettingsId,
  report: 'saga/fetchSettings',
  viewer: 'anybody',
  // The error screen shows the response's status and text.
  failure: (error) => (error instanceof HttpError && error.response) || error,
  *run() {
    const settings = yield* call(service.getConfiguration);
    if (settings.interestEnabled) yield* put(actions.fetchAvailableInterests.request());
    yield* put(actions.fetchAppSettings.success(settings));
    const profile = yield* select(selectCurrentProfile);
    if (profile) yield* put(actions.fetchMenuWithInterests.request(profile.interests ?? []));
  },
});

const watchTranslations = watch(actions.fetchAppTranslations, {
  take: leadingPer((langCode) => langCode),
  id: actions.fetchAppTranslationsId,
  report: 'saga/fetchTranslations',
  viewer: 'anybody',
  *run(langCode) {
    const translations = yield* call(insist, () => service.fetchTranslations(langCode));
    addTranslations(langCode, translations);
    yield* put(actions.fetchAppTranslations.success({ langCode, translations }));
  },
});

const watchLanguages = watch(actions.fetchAppLanguages, {
  take: leading,
  id: actions.fetchAppLanguagesId,
  report: 'saga/fetchLanguages',
  viewer: 'anybody',
  *run() {
    const answer = yield* call(insist, service.fetchPlatformLanguages);
    const { availableLanguagesIsoCodes = [], defaultLanguageIsoCode } = answer;
    const offered = [...availableLanguagesIsoCodes, defaultLanguageIsoCode];
    const availableLanguages = languages.filter(({ alpha2 }) => offered.includes(alpha2));
    yield* put(actions.fetchAppLanguages.success({ availableLanguages, defaultLanguageIsoCode }));
  },
});

const watchInterests = watch(actions.fetchAvailableInterests, {
  take: leading,
  id: actions.fetchAvailableInterestsId,
  report: 'saga/fetchAvailableInterests',
  viewer: 'anybody',
  *run() {
    const interests = yield* call(insist, service.getAvailableInterests);
    yield* put(actions.fetchAvailableInterests.success(interests));
  },
});

const watchMenu = watch(actions.fetchMenuWithInterests, {
  take: newest((interests) => interests.join()),
  id: actions.fetchMenuWithInterestsId,
  report: 'saga/fetchMenuWithInterests',
  viewer: 'account',
  *run(interests) {
    try {
      const menu = yield* menuForProfile(interests);
      const profile = yield* select(selectCurrentProfile);
      // Without one there would be no way into the catalogue.
      const hasPages = menu.some(({ uuid }) => uuid);
      yield* put(profile && hasPages ? actions.fetchMenuWithInterests.success(menu) : actions.resetMenu());
    } catch (error) {
      // One that is only asked for again stays: a child isn't shown the menu for everybody.
      if (!(yield* select(selectHasProfileMenu))) yield* put(actions.resetMenu());
      throw error;
    }
  },
});

/** The home page waits for it: six seconds after a failure, and no longer than for a single answer that never comes. */
const fetchMenu = (interests: string[]) => inTime(insist(() => service.fetchMenuBasedOnInterests(interests)));

/** Profiles share interests: an answer for the former one is asked for again. */
function* menuForProfile(interests: string[]) {
  let menu: MenuLink[];
  let viewer: string;
  yield Promise.resolve(); // A profile switch asks just before its profile becomes current.
  do {
    viewer = yield* select(selectViewer);
    menu = yield* call(fetchMenu, interests);
  } while ((yield* select(selectViewer)) !== viewer);
  return menu;
}

export function* settingsSaga() {
  yield all(
    [watchSettings, watchTranslations, watchLanguages, watchInterests, watchMenu].map((w) => spawn(w)),
  );
}

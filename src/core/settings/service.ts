/*
 * Fetches the deployment's settings, texts, languages, interests and menu over HTTP and passes
 * each answer through recordOf or listOf before handing it on. The sagas in watcher.ts call these
 * functions and put the results into the store. Nothing is kept or tried again here, so a failure
 * reaches the saga as a rejected promise.
 */
import { anything, flag, list, record, text } from '@/common/shapes';
import { listOf, recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { HttpClient } from '@/core/api/http';
import { nonAuthApi } from '@/core/api/nonAuthApi';
import { buildSettings } from '@/platform/buildSettings';
import type { AppSettings, MenuLink, PlatformLanguages, TranslationDictionary } from './records';

const menuLinkShape = record<MenuLink>({ title: text, uuid: text, url: text }, 'title');

const settingsShape = record<AppSettings>({
  appName: text,
  companyName: text,
  theme: anything,
  links: record({ helpDesk: text, privacyPolicy: text, termsAndConditions: text, grievanceRedressal: text }),
  authenticationProviders: list(text),
  contactEmails: record({ privacy: text, support: text }),
  allowedOtpCountryCodes: list(text),
  interestEnabled: flag,
  corvexEnabled: flag,
  menuLinks: list(menuLinkShape),
});

const languagesShape = record<PlatformLanguages>({
  availableLanguagesIsoCodes: list(text),
  defaultLanguageIsoCode: text,
});

export async function getConfiguration() {
  return recordOf(await nonAuthApi({ noCache: true }).get<AppSettings>('/settings'), settingsShape);
}

export async function fetchTranslations(langCode: string): Promise<TranslationDictionary> {
  const { APP_STATIC_URL } = buildSettings;
  // A service without texts of its own shows the app's.
  if (!APP_STATIC_URL) return {};
  // Encoding keeps a code inside one path segment: `pt/BR` becomes `pt%2FBR`.
  const url = `${APP_STATIC_URL}/translations/${encodeURIComponent(langCode)}.json`;
  // No shape is passed, because the keys are text ids such as `genre.new` and not a fixed set of
  // fields.
  return recordOf(await new HttpClient().get<TranslationDictionary>(url));
}

export async function fetchPlatformLanguages() {
  return recordOf(await api().get<PlatformLanguages>('/platform-language'), languagesShape);
}

export async function getAvailableInterests() {
  return listOf(await nonAuthApi().get<string[]>('/interests'), text);
}

export async function fetchMenuBasedOnInterests(interests: string[]) {
  // The interests travel as one value: `['films', 'family']` becomes `films,family`, and an empty
  // list becomes an empty string.
  const response = await api().get<MenuLink[]>('/menu', { params: { interests: interests.join(',') } });
  return listOf(response, menuLinkShape);
}

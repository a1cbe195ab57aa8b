import { listOf, recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { HttpClient } from '@/core/api/http';
import { nonAuthApi } from '@/core/api/nonAuthApi';
import { buildSettings } from '@/platform/buildSettings';
import type { AppSettings, MenuLink, PlatformLanguages, TranslationDictionary } from './records';

export async function getConfiguration() {
  return recordOf(await nonAuthApi({ noCache: true }).get<AppSettings>('/settings'));
}

export async function fetchTranslations(langCode: string) {
  const url = `${buildSettings.APP_STATIC_URL}/translations/${encodeURIComponent(langCode)}.json`;
  return recordOf(await new HttpClient().get<TranslationDictionary>(url));
}

export async function fetchPlatformLanguages() {
  return recordOf(await api().get<PlatformLanguages>('/platform-language'));
}

export async function getAvailableInterests() {
  return listOf(await nonAuthApi().get<string[]>('/interests'));
}

export async function fetchMenuBasedOnInterests(interests: string[]) {
  return listOf(await api().get<MenuLink[]>('/menu', { params: { interests: interests.join(',') } }));
}

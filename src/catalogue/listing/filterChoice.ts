/*
 * Converts filters to query text and back. Both directions use the same two key lists, so a filter
 * missing from them would be lost on a reload.
 */
import type { AppFilters } from '@/core/store/appActions';

const TEXTS = ['sortField', 'sortOrder'] as const;
const LISTS = ['genres', 'moods', 'audios', 'subtitles'] as const;

/** A viewer's choice as a text, for the address of the listing. */
export function writeChoice(filters: AppFilters = {}) {
  const choice = new URLSearchParams();
  for (const key of TEXTS) if (filters[key]) choice.append(key, filters[key]);
  for (const key of LISTS) for (const value of filters[key] ?? []) choice.append(key, value);
  return choice.toString();
}

/**
 * Unknown keys are ignored and absent ones left out: 'genres=Drama&genres=Comedy' gives { genres:
 * ['Drama', 'Comedy'] }.
 */
export function readChoice(text: string): AppFilters {
  const choice = new URLSearchParams(text);
  const texts = TEXTS.map((key) => [key, choice.get(key) ?? undefined]);
  const lists = LISTS.map((key) => [key, choice.has(key) ? choice.getAll(key) : undefined]);
  return Object.fromEntries([...texts, ...lists].filter(([, value]) => value));
}

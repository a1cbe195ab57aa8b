import { NO_PREFERENCE } from '@/common/account';

/** The choice after a press on an interest; having no preference and having some exclude each other. */
export function toggleInterest(chosen: readonly string[], interest: string): string[] {
  if (interest === NO_PREFERENCE) return [NO_PREFERENCE];
  const others = chosen.filter((other) => other !== interest && other !== NO_PREFERENCE);
  return chosen.includes(interest) ? others : [...others, interest];
}

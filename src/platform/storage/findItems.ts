/** What a browser keeps. Where it denies that, what is written lasts for this visit. */
export function findItems(kind: 'localStorage' | 'sessionStorage'): Record<string, string> {
  try {
    return window[kind] ?? {};
  } catch {
    return {};
  }
}

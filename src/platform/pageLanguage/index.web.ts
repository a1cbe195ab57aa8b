/** By it browsers choose a reader's voice, hyphens and whether to offer a translation. */
export function setPageLanguage(language: string) {
  document.documentElement.lang = language;
}

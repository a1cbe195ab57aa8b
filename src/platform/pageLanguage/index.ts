/** Screen readers of phones follow the phone's own language. */
export const setPageLanguage = (_language: string) => {};

/** Other schemes could run scripts or start any app, and addresses come from outside. */
export const isOpenable = (url: string) => /^(https?|mailto|tel|market|itms-appss?):/i.test(url);

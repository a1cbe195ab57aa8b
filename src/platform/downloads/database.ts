/** Made with the first download. */
export const DATABASE = 'downloads';

/** To open one that isn't there would make it. */
export const hasDatabase = async (wanted: string) =>
  (await indexedDB.databases()).some(({ name }) => name === wanted);

/** Made with the first download. */
export const DATABASE = 'downloads';

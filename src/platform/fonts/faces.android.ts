/** `app.config.ts` builds them in there, each with its weight. */
export const faces: Record<string, number> = {};

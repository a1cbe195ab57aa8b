/** The app's configuration without what only phones need, as the browser build carries it. */
export const appConfig = JSON.parse(process.env.APP_MANIFEST ?? '{}');

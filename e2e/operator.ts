import { buildSettingNames } from '../src/platform/buildSettings/types.ts';

const port = Number(process.env.PORT ?? 8180) + 10;

/** An operator's service and page, at two addresses and apart from the servers of the other journeys. */
export const operator = {
  servicePort: port,
  service: `http://localhost:${port}`,
  pagePort: port + 1,
  page: `http://localhost:${port + 1}`,
};

/** The journeys' page is built with these, as with a file .env.local. One address has a "/" too many. */
export const operatorSettings = {
  // Else the journeys would use the services of a developer's own .env.local.
  ...Object.fromEntries(buildSettingNames.map((name) => [name, ''])),
  APP_NAME: 'Comet TV',
  API_BASE_URL: `${operator.service}/api/`,
  APP_STATIC_URL: `${operator.service}/static`,
  WEB_CLIENT_URL: `${operator.page}/`,
  OFFLINE_ENABLED: 'true',
  CHECKOUT_PAGE_URL: `${operator.service}/gateway/`,
  RAZORPAY_KEY: 'development',
  IDENTITY_EMULATOR_URL: operator.service,
  IDENTITY_API_KEY: 'development',
  IDENTITY_PROJECT_ID: 'demo-app',
};

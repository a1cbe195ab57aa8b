import { defineConfig } from '@playwright/test';

const PORT = process.env.PORT ?? '8180';

/** Journeys over the exported build, which `npm test` has made before. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  // They share one server and its state.
  workers: 1,
  retries: process.env.CI ? 1 : 0,
  timeout: 60_000,
  expect: { timeout: 15_000 },
  use: {
    baseURL: `http://localhost:${PORT}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    trace: 'retain-on-failure',
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
  webServer: {
    command: 'node scripts/start.mjs --built',
    env: { PORT },
    url: `http://localhost:${PORT}`,
    timeout: 120_000,
  },
});

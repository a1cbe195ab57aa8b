import { defineConfig } from '@playwright/test';
import { operator } from './e2e/operator.ts';

const FIRST_PORT = Number(process.env.PORT ?? 8180);
const WORKERS = 3;

/** Each worker has a server of its own, because a journey changes what its server keeps. */
export const serverAddress = (worker: number) => `http://localhost:${FIRST_PORT + worker}`;

/** Where scripts/test.mjs builds the page. */
export const pageFolder = '.cache/page';

/** Journeys over the exported build. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: WORKERS,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  use: {
    actionTimeout: 15_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    screenshot: 'only-on-failure',
    // A worker's requests can't be answered by a journey.
    serviceWorkers: 'block',
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
  webServer: [
    ...Array.from({ length: WORKERS }, (_, worker) => FIRST_PORT + worker),
    operator.servicePort,
  ].map((port) => ({
    command: `node --require tsx/cjs dev-server/server.ts --built ${pageFolder}`,
    env: { PORT: String(port) },
    url: `http://localhost:${port}`,
    timeout: 120_000,
  })),
});

import type { Routes } from '../types.ts';

export const routes: Routes = {
  'GET /payments/subscription': ({ viewer }) => ({ body: viewer.account?.subscription }),
};

/*
 * Checks that an id which can't be stored is still the same at the next call.
 */
import { deviceStorage } from '@/platform/storage';
import { installation } from './index';

test('a browser that keeps nothing has one id for the visit', async () => {
  jest.spyOn(deviceStorage, 'setItem').mockRejectedValue(new Error('Access is denied'));
  const id = await installation.id();
  expect(id).toBeTruthy();
  expect(await installation.id()).toBe(id);
});

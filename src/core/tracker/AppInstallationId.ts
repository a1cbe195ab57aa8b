import { installation } from '@/platform/installation';

let id: Promise<string> | undefined;

export const AppInstallationId = {
  /** Read once in a run; one that can't be read stays empty for the run. */
  getId(): Promise<string> {
    id ??= installation.id().catch(() => '');
    return id;
  },
};

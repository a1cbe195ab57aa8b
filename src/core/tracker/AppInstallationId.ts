/*
 * Passes on the platform's function for the installation id, uncalled.
 */
import { installation } from '@/platform/installation';

export const AppInstallationId = { getId: installation.id };

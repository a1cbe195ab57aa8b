/*
 * Reads the settings once, on load, from the Expo config.
 */
import Constants from 'expo-constants';
import { readSettings } from './readSettings';

export const buildSettings = readSettings(Constants.expoConfig?.extra?.buildSettings);

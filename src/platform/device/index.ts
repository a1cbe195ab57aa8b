// Texts count by plural rules, which the phones' engine lacks.
import 'intl-pluralrules';
import * as Application from 'expo-application';
import { DeviceType, deviceType, modelName, osName, osVersion } from 'expo-device';
import { getLocales } from 'expo-localization';
import { Platform, Settings } from 'react-native';
import type { Device, UseIsTablet } from './types';

const isIos = Platform.OS === 'ios';
const isTablet = deviceType === DeviceType.TABLET;
const appVersion = Application.nativeApplicationVersion ?? '';
const userAgent = `${Application.applicationName}/${appVersion} (${osName} ${osVersion}; ${modelName})`;

export const device: Device = {
  appVersion,
  isTablet,
  // A header holds ASCII only; names of apps and models hold anything.
  userAgent: userAgent.replace(/[^ -~]/g, ''),
  locale: () =>
    isIos
      ? Settings.get('AppleLocale') || Settings.get('AppleLanguages')?.[0]
      : getLocales()[0].languageTag.replaceAll('-', '_'),
  uniqueId: async () =>
    (isIos ? await Application.getIosIdForVendorAsync() : Application.getAndroidId()) ?? '',
  installReferrer: Application.getInstallReferrerAsync,
};

export const useIsTablet: UseIsTablet = () => isTablet;

import type { Language } from '@/common/languages';

/** A link of the catalogue's menu: a page of the catalogue, or an address outside the app. */
export interface MenuLink {
  title: string;
  uuid?: string;
  url?: string;
}

export interface FontSettings {
  fontFamily: string;
  weight: number | string;
}

export interface ButtonLook {
  backgroundColor?: string;
  borderColor?: string;
  fontColor?: string;
}

/** The theme as the backend sends it; screens get the one that the theme provider makes of it. */
export interface ThemeSettings {
  colors?: Record<string, string | string[]>;
  fonts?: Partial<Record<'light' | 'medium' | 'regular' | 'bold', Partial<FontSettings>>>;
  components?: {
    /** Beside the radius one look for each name that buttons ask for. */
    button?: { radius?: number | string; [look: string]: ButtonLook | number | string | undefined };
    input?: { radius?: number | string };
    promoLabel?: { fontColor?: string };
  };
  global?: { radius?: number | string };
  images?: { logo?: string };
}

/** The backend's record, kept as it arrives. */
export interface AppSettings {
  appName?: string;
  companyName?: string;
  theme?: ThemeSettings;
  links?: Partial<Record<'helpDesk' | 'privacyPolicy' | 'termsAndConditions' | 'grievanceRedressal', string>>;
  authenticationProviders?: string[];
  contactEmails?: { privacy?: string; support?: string };
  allowedOtpCountryCodes?: string[];
  interestEnabled?: boolean;
  corvexEnabled?: boolean;
  menuLinks?: MenuLink[];
}

/** Texts of one language by their full dotted keys. */
export type TranslationDictionary = Record<string, unknown>;

export interface PlatformLanguages {
  availableLanguagesIsoCodes?: string[];
  defaultLanguageIsoCode: string;
}

export interface SettingsState {
  isOnline: boolean;
  appSettings?: AppSettings;
  /** Made for the current profile's interests; absent while the settings' own menu shows. */
  menu?: MenuLink[];
  translations?: Record<string, TranslationDictionary>;
  languages?: Language[];
  defaultLanguageIsoCode?: string;
  interests: string[];
}

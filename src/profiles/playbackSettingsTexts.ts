/*
 * Maps each playback setting to the translation keys of its title and its description; the values
 * are keys to be passed to a translation function, not texts to show.
 */
import type { PlaybackSetting } from '@/core/user/records';

/** Translation keys of the playback switches. */
export const playbackSettingsTitles: Record<PlaybackSetting, string> = {
  playTrailer: 'playbackSettingsTitles.playTrailer',
  mutePreview: 'playbackSettingsTitles.mutePreview',
  playNextEpisode: 'playbackSettingsTitles.playNextEpisode',
  skipCredits: 'playbackSettingsTitles.skipCredits',
  skipIntro: 'playbackSettingsTitles.skipIntro',
  skipRecap: 'playbackSettingsTitles.skipRecap',
};

/**
 * Record demands an entry for each PlaybackSetting in both tables, so a new setting doesn't
 * compile until it has a title and a description.
 */
export const playbackSettingsDescription: Record<PlaybackSetting, string> = {
  playTrailer: 'playbackSettingsDescription.playTrailer',
  mutePreview: 'playbackSettingsDescription.mutePreview',
  playNextEpisode: 'playbackSettingsDescription.playNextEpisode',
  skipCredits: 'playbackSettingsDescription.skipCredits',
  skipIntro: 'playbackSettingsDescription.skipIntro',
  skipRecap: 'playbackSettingsDescription.skipRecap',
};

import { FrameType } from '@/common/asset';
import type { PlaybackSetting, Profile } from '@/core/user/records';

const SKIP_SETTINGS: Partial<Record<FrameType, PlaybackSetting>> = {
  [FrameType.INTRO]: 'skipIntro',
  [FrameType.RECAP]: 'skipRecap',
};

/** Whether frames of this type are skipped without asking. */
export function isSettingTurnedOn(frameType: FrameType, profile?: Profile) {
  const setting = SKIP_SETTINGS[frameType];
  return setting !== undefined && profile?.playbackSettings?.[setting] === true;
}

/** Whether the next episode starts by itself. */
export function isAutoplayTurnedOn(profile?: Profile) {
  return profile?.playbackSettings?.playNextEpisode === true;
}

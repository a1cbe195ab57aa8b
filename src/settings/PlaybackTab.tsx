/*
 * Lists the current profile's playback settings as switches and saves each change to the profile.
 * The rows come from the keys in the profile's own record, narrowed to those that have a title and
 * are not excluded on mobile. A change goes into local state first and is then sent as an update.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { mobileExcludedPlaybackSettings } from '@/common/constants';
import type { PlaybackSetting, Profile } from '@/core/user/records';
import { selectCurrentProfile } from '@/core/user/selectors';
import { playbackSettingsDescription, playbackSettingsTitles } from '@/profiles/playbackSettingsTexts';
import { useUpdateProfile } from '@/profiles/useUpdateProfile';
import { SettingsRowSwitchItem } from '@/ui/rows/SettingsRowSwitchItem';
import { SettingsPageWrapper } from './page/SettingsPageWrapper';
import { SettingsTabHeader } from './page/SettingsTabHeader';
import { SwitchItemWrapper } from './page/SwitchItemWrapper';

/**
 * The key remounts the list when another profile becomes current. Without it, the local copy of
 * the settings would still be that of the previous profile. Until there is a profile, only the
 * header shows.
 */
export function PlaybackTab() {
  const { t } = useTranslation();
  const profile = useSelector(selectCurrentProfile);
  return (
    <SettingsPageWrapper>
      <SettingsTabHeader text={t('profile.playback')} testID="ProfilePlayback__BackButton" />
      {profile && <SettingsPlayback key={profile.uuid} profile={profile} />}
    </SettingsPageWrapper>
  );
}

/** The backend may know settings that this version has no texts for. */
const hasRow = (key: string): key is PlaybackSetting =>
  key in playbackSettingsTitles && !mobileExcludedPlaybackSettings.includes(key);

function SettingsPlayback({ profile }: { profile: Profile }) {
  const { t } = useTranslation();
  const { handleUpdateProfile } = useUpdateProfile(profile.uuid);
  // A copy: the switches move at once, whatever becomes of the request.
  const [playbackSettings, setPlaybackSettings] = useState(profile.playbackSettings);

  const change = (key: PlaybackSetting, value: boolean) => {
    // The whole record is sent, not just the changed key, so settings without a row here keep
    // their values in what is sent.
    const changed = { ...playbackSettings, [key]: value };
    setPlaybackSettings(changed);
    handleUpdateProfile({ uuid: profile.uuid, playbackSettings: changed });
  };

  // A profile without settings gives no rows. Comparing with true shows a setting whose value is
  // missing as off.
  return Object.keys(playbackSettings ?? {})
    .filter(hasRow)
    .map((key) => (
      <SwitchItemWrapper key={key}>
        <SettingsRowSwitchItem
          text={t(playbackSettingsTitles[key])}
          subText={t(playbackSettingsDescription[key])}
          value={playbackSettings[key] === true}
          onChange={(value) => change(key, value)}
          testID={`ProfilePlayback__${key}Switch`}
        />
      </SwitchItemWrapper>
    ));
}

/*
 * Shows one of three sheets over the full remote, chosen by `modalType`. A table maps each type to
 * its content and its label, and the frame around them is shared: backdrop, sheet and top actions
 * all get the same `onClose`. The contents get no props, so they take what they need from hooks
 * and commands.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Backdrop } from '@/ui/modals/Backdrop';
import { Sheet } from '@/ui/modals/Sheet';
import { FinishCasting } from './FinishCasting';
import { Subtitles } from './Subtitles';
import { TopModalActions } from './TopModalActions';
import { VolumeControl } from './VolumeControl';

export const ChromecastModalType = {
  FINISH_CONNECTION: 'FINISH_CONNECTION',
  VOLUME_CHANGE: 'VOLUME_CHANGE',
  SUBTITLES: 'SUBTITLES',
} as const;
/**
 * Shares its name with the constant above, so one import serves as both value and type; the union
 * follows the constant's values.
 */
export type ChromecastModalType = (typeof ChromecastModalType)[keyof typeof ChromecastModalType];

interface ChromecastModalsProps {
  onClose: () => void;
  modalType: ChromecastModalType;
}

/**
 * The keys must match the values of `ChromecastModalType`, since `modalType` is used as the index
 * below. A new type without an entry here fails type checking there.
 */
const sheets = {
  FINISH_CONNECTION: { Content: FinishCasting, label: 'chromecast.disconnectConfirmation' },
  VOLUME_CHANGE: { Content: VolumeControl, label: 'chromecast.volume' },
  SUBTITLES: { Content: Subtitles, label: 'chromecast.audioAndSubtitles' },
} as const;

const layer = { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'flex-end' } as const;

/**
 * The sheets of the full remote. They stand in its own modal: of two that close together, as at the end of a session,
 * an iPhone would leave the lower one.
 */
export function ChromecastModals({ onClose, modalType }: ChromecastModalsProps) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const { Content, label } = sheets[modalType];
  // Follows the window through rotation: at a height of 800 the sheet takes between 200 and 560.
  const sheet = { minHeight: height * 0.25, maxHeight: height * 0.7, backgroundColor: '#141414' };
  return (
    <View role="dialog" aria-label={t(label)} style={layer}>
      <Backdrop onClose={onClose} />
      <Sheet onClose={onClose} style={sheet}>
        <TopModalActions
          onClose={onClose}
          shouldDisplayDeviceName={modalType !== ChromecastModalType.FINISH_CONNECTION}
        />
        <Content />
      </Sheet>
    </View>
  );
}

/*
 * Frames the redeeming of a prepaid code and decides which of two views it shows. The entry form
 * puts a payment into the store; this component finds it there and follows its stage, which is
 * changed from outside. Once the plan is confirmed, or too many answers have come without it, the
 * result takes the form's place.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { selectPayments } from '@/payment/confirmation/paymentReducer';
import { maxCallsCount } from '@/payment/polling';
import { KeyboardRoom } from '@/platform/keyboard';
import { keyboardService } from '@/platform/keyboard/keyboardService';
import { IconButton } from '@/ui/buttons/IconButton';
import { ScrollViewRef } from '@/ui/common/ScrollViewRef';
import { Icon } from '@/ui/icons/Icon';
import { Modal } from '@/ui/modals/Modal';
import { RedeemCodeEntry } from './RedeemCodeEntry';
import { RedeemCodeResult } from './RedeemCodeResult';

interface RedeemCodeModalProps {
  onClose: () => void;
  /** The viewer has seen that the plan is there. */
  onRedeemSuccess: () => void;
}

const looks = {
  room: { flex: 1, width: '100%' },
  content: {
    flexGrow: 1,
    alignSelf: 'center',
    justifyContent: 'center',
    width: '100%',
    maxWidth: 420,
    // The cell in use is larger, and the scroll view would cut it.
    paddingHorizontal: 4,
  },
  close: { position: 'absolute', right: 12 },
} as const;

/** Open as long as it is mounted. */
export function RedeemCodeModal({ onClose, onRedeemSuccess }: RedeemCodeModalProps) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  // Date.now is handed over uncalled, so React runs it once, at mounting. The time keeps older
  // payments out: one that was confirmed before the modal opened would otherwise show its result
  // at once. Of several attempts since then, the last in the list counts.
  const [openedAt] = useState(Date.now);
  // Its plan is waited for like that of any payment, also without this.
  const payment = useSelector(selectPayments).findLast(({ begunAt }) => begunAt >= openedAt);
  const hasCome = payment?.stage === 'confirmed';
  // Answers are counted, not time: 180 seconds at one question every 5 make 36. A 'declined'
  // payment isn't a failure in this sense, so the form stays, with its error and the typed code to
  // correct.
  const hasFailed = payment?.stage === 'made' && payment.answers >= maxCallsCount;

  // Closing works at any moment and goes to onClose; onRedeemSuccess is called only from the
  // result of a confirmed payment.
  return (
    <Modal label={t('planSelector.redeemCode')} visible onClose={onClose} showCross={false}>
      <KeyboardRoom behavior={keyboardService.modalKeyboardBehavior} style={looks.room}>
        <ScrollViewRef contentContainerStyle={looks.content}>
          {hasCome || hasFailed ? (
            <RedeemCodeResult isError={hasFailed} onOk={hasFailed ? onClose : onRedeemSuccess} />
          ) : (
            <RedeemCodeEntry onCancel={onClose} />
          )}
        </ScrollViewRef>
      </KeyboardRoom>
      <IconButton
        enablePressOffline
        icon={<Icon name="Close" />}
        accessibilityLabel={t('common.close')}
        onPress={onClose}
        testID="RedeemPin__CloseIcon"
        outerContainerStyles={[looks.close, { top: top + 12 }]}
      />
    </Modal>
  );
}

import { HttpError } from '@/core/api/http';

const messages: Record<string, string | undefined> = {
  gift_card_already_redeemed: 'planSelector.pinAlreadyRedeemed',
  gift_card_invalid_redemption_date: 'planSelector.pinInvalidDate',
};

/** The key of the text that tells why a code wasn't taken. */
export function handleRedeemError(error?: unknown) {
  const code = error instanceof HttpError ? error.response?.data?.code : undefined;
  return messages[code] ?? 'planSelector.pinDefaultError';
}

import { HttpError } from '@/core/api/http';

export const PIN_ALREADY_REDEEMED_ERROR_CODE = 'gift_card_already_redeemed';

const messages: Record<string, string | undefined> = {
  [PIN_ALREADY_REDEEMED_ERROR_CODE]: 'planSelector.pinAlreadyRedeemed',
  gift_card_invalid_redemption_date: 'planSelector.pinInvalidDate',
};

export const getErrorCode = (error: unknown): string | undefined =>
  error instanceof HttpError ? error.response?.data?.code : undefined;

/** The key of the text that tells why a code wasn't taken. */
export const handleRedeemError = (error?: unknown) =>
  messages[getErrorCode(error) ?? ''] ?? 'planSelector.pinDefaultError';

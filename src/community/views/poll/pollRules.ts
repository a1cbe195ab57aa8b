import { PollMultiSelectState } from '../../client/served';
import type { CXAttachmentMetaViewData } from '../../store/records';

const { EXACTLY, AT_MAX, AT_LEAST } = PollMultiSelectState;
const MINUTE = 60_000;

type Poll = Pick<CXAttachmentMetaViewData, 'multipleSelectNumber' | 'multipleSelectState'>;

/** In a poll with one choice a press on an option is the vote. */
export const isMultiChoicePoll = (count?: number, rule?: PollMultiSelectState) =>
  rule !== EXACTLY || count !== 1;

export function canSubmit({ multipleSelectNumber: count, multipleSelectState: rule }: Poll, picked: number) {
  if (!count || !rule) return picked > 0;
  if (rule === EXACTLY) return picked === count;
  return rule === AT_MAX ? picked > 0 && picked <= count : picked >= count;
}

const words: Record<PollMultiSelectState, string> = {
  [EXACTLY]: 'exactly',
  [AT_MAX]: 'at most',
  [AT_LEAST]: 'at least',
};

/** "Select at most 2 options"; nothing for a poll without a rule, or without its number. */
export const describeRule = ({ multipleSelectNumber: count, multipleSelectState: rule }: Poll) =>
  count && rule && words[rule] ? `Select ${words[rule]} ${count} options` : '';

/** The rule when it forbids another pick. */
export function refusePick(poll: Poll, picked: number) {
  const { multipleSelectNumber: count, multipleSelectState: rule } = poll;
  return rule !== AT_LEAST && rule && count && picked >= count ? describeRule(poll) : '';
}

/** A number without a rule forbids nothing, but one pick too many is told. */
export const describeExcess = (
  { multipleSelectNumber: count, multipleSelectState: rule }: Poll,
  picked: number,
) =>
  !rule && count && picked > count
    ? `You can select max ${count} options. Unselect an option or submit your vote now`
    : '';

export function getTimeLeftInPoll(expiryTime: number | null | undefined) {
  if (!expiryTime) return '';
  const minutes = Math.floor((expiryTime - Date.now()) / MINUTE);
  if (minutes < 0) return 'Poll Ended';
  const hours = Math.floor(minutes / 60);
  if (hours >= 24) return `${Math.floor(hours / 24)}d left`;
  if (hours) return `${hours}h left`;
  return minutes ? `${minutes}m left` : 'Just Now';
}

export const describeExpiry = (expiryTime: number) =>
  new Date(expiryTime).toLocaleString('en-US', {
    year: 'numeric',
    month: 'long',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
  });

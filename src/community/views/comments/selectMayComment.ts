import { RIGHT_COMMENT, STATE_ADMIN } from '../../client/constants';
import type { CXStoreState } from '../../store/state';

/** Managers always may; others with the right to it. */
export const selectMayComment = ({ login: { member, memberRights } }: CXStoreState) =>
  member?.state === STATE_ADMIN ||
  memberRights.some(({ state, isSelected }) => state === RIGHT_COMMENT && isSelected);

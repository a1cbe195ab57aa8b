/**
 * Names the stages of a player and tells whether it has left IDLE; a missing status counts as not
 * initialized.
 */
export const PLAYER_STATUS = {
  IDLE: 'IDLE',
  PLAYER_READY: 'PLAYER_READY',
  VIDEO_START: 'VIDEO_START',
} as const;
export type PLAYER_STATUS = (typeof PLAYER_STATUS)[keyof typeof PLAYER_STATUS];

export function isPlayerInitialized(status?: PLAYER_STATUS) {
  return status !== undefined && status !== PLAYER_STATUS.IDLE;
}

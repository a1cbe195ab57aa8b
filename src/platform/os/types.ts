export type OperatingSystem = 'android' | 'ios';

/** Read it at each use, so that tests can try both systems. */
export type Os = () => OperatingSystem;

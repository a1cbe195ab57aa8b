import type { CXAction } from './actions';
import type { Numbered } from './taken';

/** As the slices get it. */
export type StoredAction = CXAction & Numbered;

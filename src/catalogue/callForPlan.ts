import type { Action } from 'redux';
import * as effects from 'redux-saga/effects';
import { viewerChanged } from '@/core/user/actions';

const isNewPlan = ({ type, payload }: Action & { payload?: unknown }) =>
  type === viewerChanged.type && payload === 'plan';

/** For answers that say what the viewer's plan lets them watch: gives nothing once that is another plan. */
export function* callForPlan<About, Answer>(
  ask: (about: About) => Promise<Answer> | Generator<unknown, Answer>,
  about: About,
) {
  const { answer } = (yield effects.race({
    answer: effects.call(ask, about),
    isOutdated: effects.take(isNewPlan),
  })) as { answer?: Answer };
  return answer;
}

import { callForPlan } from '@/catalogue/callForPlan';
import { put } from '@/core/store/effects';
import { latestPer, watch } from '@/core/store/watch';
import { fetchPage } from './actions';
import { getComponentsPage } from './service';

export const pagesSaga = watch(fetchPage, {
  take: latestPer(({ pageUuid }) => pageUuid),
  id: ({ pageUuid }) => pageUuid,
  report: 'saga/fetchPageSaga',
  *run(request) {
    const { pageUuid, skip } = request;
    const page = yield* callForPlan(getComponentsPage, request);
    // Emptied by the new plan, it begins anew with its first rows.
    if (!page) return;
    // Held under any other id it would count as missing, and be asked for without end.
    yield* put(fetchPage.success({ data: { ...page, uuid: pageUuid }, skip }));
  },
});

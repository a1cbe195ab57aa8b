import { call, put } from '@/core/store/effects';
import { latestPer, watch } from '@/core/store/watch';
import { fetchPage } from './actions';
import { getComponentsPage } from './service';

export const pagesSaga = watch(fetchPage, {
  take: latestPer(({ pageUuid }) => pageUuid),
  id: ({ pageUuid }) => pageUuid,
  report: 'saga/fetchPageSaga',
  *run(request) {
    const { pageUuid, skip } = request;
    const page = yield* call(getComponentsPage, request);
    // Held under any other id it would count as missing, and be asked for without end.
    yield* put(fetchPage.success({ data: { ...page, uuid: pageUuid }, skip }));
  },
});

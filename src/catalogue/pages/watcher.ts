import { call, put } from '@/core/store/effects';
import { latestPer, watch } from '@/core/store/watch';
import { fetchPage } from './actions';
import { getComponentsPage } from './service';

export const pagesSaga = watch(fetchPage, {
  take: latestPer(({ pageUuid }) => pageUuid),
  id: ({ pageUuid }) => pageUuid,
  report: 'saga/fetchPageSaga',
  *run(request) {
    const data = yield* call(getComponentsPage, request);
    yield* put(fetchPage.success({ data, skip: request.skip }));
  },
});

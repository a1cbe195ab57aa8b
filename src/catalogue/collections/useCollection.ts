import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';
import { fetchCollection } from './actions';
import { selectCollection } from './reducer';

/** The held record of a collection, asked for when it is missing. */
export function useCollection(id: string | undefined) {
  const dispatch = useDispatch();
  const collection = useSelector(selectCollection(id));
  const { isError } = useRequestStatus(fetchCollection.request, id);
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another viewer asks again
  useEffect(() => {
    if (!collection && id && isViewerKnown) dispatch(fetchCollection.request(id));
  }, [collection, id, isViewerKnown, viewer, dispatch]);

  return { collection, isError, retry: () => id && dispatch(fetchCollection.request(id)) };
}

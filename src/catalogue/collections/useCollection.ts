/*
 * Gives a component its collection from the store and requests it when it is absent or outdated.
 * The reducer's answer ends the wish, and a failed request can be repeated by hand or through the
 * retry hook.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRetryOnReturn } from '@/core/settings/useRetryOnline';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectIsViewerKnown, selectViewer } from '@/core/user/viewer';
import { fetchCollection } from './actions';
import { selectCollection, selectIsCollectionOutdated } from './reducer';

/** The held record of a collection, asked for when it is missing or has grown old. */
export function useCollection(id: string | undefined) {
  const dispatch = useDispatch();
  const collection = useSelector(selectCollection(id));
  // An outdated collection is still returned below while its successor loads.
  const isWanted = useSelector(selectIsCollectionOutdated(id)) || !collection;
  const { isError } = useRequestStatus(fetchCollection.request, id);
  const isViewerKnown = useSelector(selectIsViewerKnown);
  const viewer = useSelector(selectViewer);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another viewer asks again
  useEffect(() => {
    // A failure changes none of the dependencies, so it doesn't lead to endless requests from
    // here.
    if (isWanted && id && isViewerKnown) dispatch(fetchCollection.request(id));
  }, [isWanted, id, isViewerKnown, viewer, dispatch]);

  const retry = () => id && dispatch(fetchCollection.request(id));
  useRetryOnReturn(isError, retry);

  return { collection, isError, retry };
}

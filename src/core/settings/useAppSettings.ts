/*
 * Decides when settings, remote configuration and texts are asked for: effects dispatch request
 * actions, sagas load, and the results come back through selectors. The language comes from
 * useLanguages, so a change of it reruns both effects. Settings and remote configuration need only
 * a connection, while texts also wait for the app to be in front.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { selectAgedAt } from '@/core/user/selectors';
import { fetchAppSettings, fetchAppTranslations } from './actions';
import { selectAppSettings, selectIsOnline, selectTranslations } from './selectors';
import { useIsInTouch } from './useIsInTouch';
import { useLanguages } from './useLanguages';
import { useRetryOnReturn } from './useRetryOnline';

/** Loads what the backend says about the deployment, again after a change of language or connection, and each hour. */
export function useAppSettings() {
  const dispatch = useDispatch();
  const { selectedLanguage } = useLanguages();
  const isOnline = useSelector(selectIsOnline);
  const isInTouch = useIsInTouch();
  const agedAt = useSelector(selectAgedAt);
  const translations = useSelector(selectTranslations);

  // biome-ignore lint/correctness/useExhaustiveDependencies: their texts are in the selected language, and grow old
  useEffect(() => {
    if (!isOnline) return;
    dispatch(fetchAppSettings.request());
    dispatch(fetchRemoteConfig.request());
  }, [dispatch, isOnline, selectedLanguage, agedAt]);
  // The effect above runs only when its dependencies change, so without this a failed remote
  // configuration would stay missing until then.
  useRetryOnReturn(useRequestStatus(fetchRemoteConfig.request).isError, () =>
    dispatch(fetchRemoteConfig.request()),
  );

  // An empty dictionary counts as present, so a service without texts isn't asked repeatedly.
  const hasTexts = !!translations?.[selectedLanguage];
  useEffect(() => {
    if (isInTouch && !hasTexts) dispatch(fetchAppTranslations.request(selectedLanguage));
  }, [dispatch, isInTouch, selectedLanguage, hasTexts]);

  const { isLoading: fetching, isError: fetchingSettingsError } = useRequestStatus(fetchAppSettings.request);
  return { settings: useSelector(selectAppSettings), fetching, fetchingSettingsError };
}

import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { fetchAppSettings, fetchAppTranslations } from './actions';
import { selectAppSettings, selectIsOnline, selectTranslations } from './selectors';
import { useLanguages } from './useLanguages';

/** Loads what the backend says about the deployment, again after a change of language or connection. */
export function useAppSettings() {
  const dispatch = useDispatch();
  const { selectedLanguage } = useLanguages();
  const isOnline = useSelector(selectIsOnline);
  const translations = useSelector(selectTranslations);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the settings' texts are in the selected language
  useEffect(() => {
    if (!isOnline) return;
    dispatch(fetchAppSettings.request());
    dispatch(fetchRemoteConfig.request());
  }, [dispatch, isOnline, selectedLanguage]);

  const hasTexts = !!translations?.[selectedLanguage];
  useEffect(() => {
    if (isOnline && !hasTexts) dispatch(fetchAppTranslations.request(selectedLanguage));
  }, [dispatch, isOnline, selectedLanguage, hasTexts]);

  const { isLoading: fetching, isError: fetchingSettingsError } = useRequestStatus(fetchAppSettings.request);
  return { settings: useSelector(selectAppSettings), fetching, fetchingSettingsError };
}

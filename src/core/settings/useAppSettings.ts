import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { fetchRemoteConfig } from '@/core/remoteConfig/actions';
import type { AppDataState } from '@/core/store/appActions';
import { selectIsError, selectIsLoading } from '@/core/store/appSelectors';
import { fetchAppSettings, fetchAppTranslations } from './actions';
import { selectAppSettings, selectIsOnline, selectTranslations } from './selectors';
import { useLanguages } from './useLanguages';

const { type } = fetchAppSettings.request;

/** Loads what the backend says about the deployment, again after a change of language or connection. */
export function useAppSettings() {
  const dispatch = useDispatch();
  const { selectedLanguage } = useLanguages();
  const isOnline = useSelector(selectIsOnline);
  const translations = useSelector(selectTranslations);

  useEffect(() => {
    if (!isOnline) return;
    dispatch(fetchAppSettings.request());
    dispatch(fetchRemoteConfig.request());
    if (!translations?.[selectedLanguage]) dispatch(fetchAppTranslations.request(selectedLanguage));
  }, [dispatch, isOnline, selectedLanguage, translations]);

  return {
    settings: useSelector(selectAppSettings),
    fetching: useSelector((state: { app: AppDataState }) => selectIsLoading(state, type)),
    fetchingSettingsError: useSelector((state: { app: AppDataState }) => selectIsError(state, type)),
  };
}

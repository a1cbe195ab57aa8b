import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { AppDataState } from '@/core/store/appActions';
import { selectIsError, selectIsLoading } from '@/core/store/appSelectors';
import { getUserLanguage } from '@/core/translation/deviceLanguage';
import { selectFirebaseUserId, selectUserProfileLanguage } from '@/core/user/selectors';
import { fetchAppLanguages } from './actions';
import { selectAppDefaultLanguageIsoCode, selectAppLanguages, selectIsOnline } from './selectors';

const { type } = fetchAppLanguages.request;

/** The languages that the platform offers, and the one that the interface uses. */
export function useLanguages() {
  const dispatch = useDispatch();
  const availableLanguages = useSelector(selectAppLanguages);
  const defaultLanguageIsoCode = useSelector(selectAppDefaultLanguageIsoCode);
  const profileLanguage = useSelector(selectUserProfileLanguage);
  const isOnline = useSelector(selectIsOnline);
  const hasUser = useSelector(selectFirebaseUserId) !== undefined;
  const isLoadingAppLanguages = useSelector((state: { app: AppDataState }) => selectIsLoading(state, type));
  const hasFailed = useSelector((state: { app: AppDataState }) => selectIsError(state, type));

  const canAsk = isOnline && hasUser && !isLoadingAppLanguages && !hasFailed;
  useEffect(() => {
    if (!availableLanguages && canAsk) dispatch(fetchAppLanguages.request());
  }, [availableLanguages, canAsk, dispatch]);

  const getLanguageByIsoCode = useCallback(
    (isoCode?: string) => availableLanguages?.find(({ alpha2 }) => alpha2 === isoCode),
    [availableLanguages],
  );
  const getDefaultLanguage = useCallback(() => defaultLanguageIsoCode, [defaultLanguageIsoCode]);

  return {
    availableLanguages,
    getLanguageByIsoCode,
    selectedLanguage:
      profileLanguage || getLanguageByIsoCode(getUserLanguage())?.alpha2 || defaultLanguageIsoCode,
    defaultLanguageIsoCode,
    isLoadingAppLanguages,
    getDefaultLanguage,
  };
}

/*
 * Chooses the interface language and has the platform's list loaded when it is missing. The list
 * and the default live in the store; an effect requests them once there is a user, a connection
 * and the app in front. The choice is worked out on each render, so it follows the profile, the
 * device and the arrival of the list without state of its own.
 */
import { useCallback, useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useRequestStatus } from '@/core/store/useRequestStatus';
import { getUserLanguage } from '@/core/translation/deviceLanguage';
import { hasOwnTexts } from '@/core/translation/i18n';
import { selectFirebaseUserId, selectUserProfileLanguage } from '@/core/user/selectors';
import { fetchAppLanguages } from './actions';
import { selectAppDefaultLanguageIsoCode, selectAppLanguages } from './selectors';
import { useIsInTouch } from './useIsInTouch';

/** The languages that the platform offers, and the one that the interface uses. */
export function useLanguages() {
  const dispatch = useDispatch();
  const availableLanguages = useSelector(selectAppLanguages);
  const defaultLanguageIsoCode = useSelector(selectAppDefaultLanguageIsoCode);
  const profileLanguage = useSelector(selectUserProfileLanguage);
  const isInTouch = useIsInTouch();
  const hasUser = useSelector(selectFirebaseUserId) !== undefined;
  const { isLoading: isLoadingAppLanguages } = useRequestStatus(fetchAppLanguages.request);

  const canAsk = isInTouch && hasUser;
  useEffect(() => {
    // After a failed load the list is still missing, so canAsk turning true again sends a new
    // request.
    if (!availableLanguages && canAsk) dispatch(fetchAppLanguages.request());
  }, [availableLanguages, canAsk, dispatch]);

  const deviceLanguage = getUserLanguage();
  // Gives undefined for a language that isn't offered, and for any code while the list is unknown.
  const getLanguageByIsoCode = useCallback(
    (isoCode?: string) => availableLanguages?.find(({ alpha2 }) => alpha2 === isoCode),
    [availableLanguages],
  );
  const getDefaultLanguage = useCallback(() => defaultLanguageIsoCode, [defaultLanguageIsoCode]);

  // Before the platform's languages are known, the app's own texts decide.
  const isOffered = availableLanguages ? !!getLanguageByIsoCode(deviceLanguage) : hasOwnTexts(deviceLanguage);

  // With no profile language, a Polish device and a platform that offers only its default `de`,
  // isOffered is false and `de` is selected.
  return {
    availableLanguages,
    getLanguageByIsoCode,
    selectedLanguage: profileLanguage || (isOffered && deviceLanguage) || defaultLanguageIsoCode,
    defaultLanguageIsoCode,
    isLoadingAppLanguages,
    getDefaultLanguage,
  };
}

import { useCallback, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { PARTNER_INTEGRATION_TOKEN_KEY } from '@/common/constants';
import { captureError, Severity } from '@/core/errors/captureError';
import { ErrorCode } from '@/core/errors/errorCodes';
import { showAlert } from '@/core/errors/showAlert';
import { isOwnAddress } from '@/core/navigation/isOwnAddress';
import { splitAddress } from '@/core/navigation/splitAddress';
import { resetAppDynamicLinkUrl, setAppDynamicLinkUrl } from '@/core/store/appActions';
import { selectAppDynamicLinkUrl } from '@/core/store/appSelectors';
import { setLoginMethod } from '@/core/user/actions';
import { parseJwt } from '@/core/user/parseJwt';
import { selectFirebaseUserId, selectLoginMethod } from '@/core/user/selectors';
import { afterPayment } from '@/payment/afterPayment';
import { identity } from '@/platform/identity';
import { links } from '@/platform/links';

const PARTNER = 'partner';

/**
 * Only the service's own addresses count: any page can make a link that another app hands over. Older links carry the
 * whole address in their query.
 */
function getToken(url: string): string | null {
  if (!isOwnAddress(url)) return null;
  const { query } = splitAddress(url);
  return query.get(PARTNER_INTEGRATION_TOKEN_KEY) ?? getToken(query.get('link') ?? '');
}

/** A partner's app or page can open this one with a token that signs its customer in. */
export function usePartnerLink() {
  const dispatch = useDispatch();
  const { t } = useTranslation();
  const { getState } = useStore<Parameters<typeof selectLoginMethod>[0]>();
  const url = useSelector(selectAppDynamicLinkUrl);
  // The anonymous sign-in of a first start would replace the partner's.
  const hasUser = useSelector(selectFirebaseUserId) !== undefined;

  useEffect(() => {
    const keep = (received: string | null) => {
      if (received && getToken(received)) afterPayment(() => dispatch(setAppDynamicLinkUrl(received)));
    };
    links.launchUrl().then(keep);
    return links.subscribe(keep);
  }, [dispatch]);

  const signIn = useCallback(
    async (link: string, token: string) => {
      const loginMethod = selectLoginMethod(getState());
      dispatch(setLoginMethod(PARTNER));
      try {
        await identity.signInWithCustomToken(token);
      } catch (error) {
        // Somebody else may have come in meanwhile, another way.
        if (selectLoginMethod(getState()) === PARTNER) dispatch(setLoginMethod(loginMethod));
        captureError(error, 'partnerIntegrationDynamicLink/signInWithCustomToken', Severity.Error, {
          tags: { code: ErrorCode.L_CUSTOM_TOKEN_SIGN_IN_ERROR, url: splitAddress(link).path },
        });
      }
    },
    [dispatch, getState],
  );

  useEffect(() => {
    const token = url && hasUser && getToken(url);
    if (!token) return;
    dispatch(resetAppDynamicLinkUrl());
    const user = identity.currentUser();
    if (parseJwt<{ uid?: string }>(token)?.uid === user?.uid) dispatch(setLoginMethod(PARTNER));
    else if (!user || user.isAnonymous) signIn(url, token);
    // Anybody can make such a link, and it would put the viewer into an account that isn't theirs.
    else {
      showAlert({
        title: t('common.signIn'),
        message: t('login.partnerLink'),
        buttons: [
          { text: t('common.cancel'), style: 'cancel' },
          { text: t('common.signIn'), onPress: () => signIn(url, token) },
        ],
      });
    }
  }, [url, hasUser, dispatch, signIn, t]);
}

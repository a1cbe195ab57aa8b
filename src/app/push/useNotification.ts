/*
 * Asks a signed-in viewer for permission, sends the device's token to the backend and then listens
 * for messages. Setting up runs again when the right to use the API changes, and after a failure
 * when the viewer returns. Listening depends on the permission alone, so messages show even while
 * the token couldn't be registered.
 */
import { useCallback, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector, useStore } from 'react-redux';
import { text } from '@/common/shapes';
import { useFetchActionObj } from '@/common/useFetchAction';
import { getNotification } from '@/community/push/getNotification';
import { insist } from '@/core/api/insist';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { useRetryOnReturn } from '@/core/settings/useRetryOnline';
import { addNotificationToken } from '@/core/user/deviceService';
import { selectUserCanRequestApi } from '@/core/user/selectors';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push/types';

/**
 * Outside the hook, so that each render hands over the same object.
 */
const callbacks = {
  onError: (error: unknown) => captureError(error, 'setupNotifications', Severity.Error),
};

/** Registers the device of whoever signs in for messages, if they want any, and shows those that come. */
export function useNotification() {
  const { t } = useTranslation();
  const canRequest = useSelector(selectUserCanRequestApi);
  // Read at the moment of need: canRequest is fixed for a run of setUp, while the store may change
  // during its awaits.
  const { getState } = useStore<Parameters<typeof selectUserCanRequestApi>[0]>();
  const [isAllowed, setIsAllowed] = useState(false);

  const setUp = useCallback(async () => {
    // In this order, so that nobody is asked for permission before they have an account to
    // register.
    if (!canRequest || !(await push.requestPermission())) return;
    setIsAllowed(true);
    // Each attempt fetches the token and checks the account anew. If the viewer has gone, it ends
    // as a success, and nothing is tried again.
    await insist(async () => {
      const token = await push.getToken();
      // Whoever has signed out meanwhile wants no messages here.
      if (token && selectUserCanRequestApi(getState())) await addNotificationToken(token);
    });
  }, [canRequest, getState]);
  const { error, refresh } = useFetchActionObj(setUp, callbacks);
  useRetryOnReturn(!!error, refresh);

  useEffect(() => {
    if (!isAllowed) return;
    const show = (message: PushMessage) => {
      const { notification } = message;
      // A message with data alone is left to getNotification; the alert is for those with a
      // notification part.
      if (!notification) return void getNotification(message);
      // A title that isn't a string, such as { en: 'New films' }, gives 'Notification popup', and
      // an unusable body gives an empty message.
      const title = text(notification.title) ?? 'Notification popup';
      showAlert({ title, message: text(notification.body) ?? '', buttons: [{ text: t('common.OK') }] });
    };
    // Both calls return the function that ends them. Without the cleanup, a change of language
    // would leave the old listeners in place and show each message twice.
    const subscriptions = [push.onMessage(show), push.onOpened(show)];
    return () => {
      for (const end of subscriptions) end();
    };
  }, [isAllowed, t]);
}

import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useSelector } from 'react-redux';
import { text } from '@/common/shapes';
import { getNotification } from '@/community/push/getNotification';
import { captureError, Severity } from '@/core/errors/captureError';
import { showAlert } from '@/core/errors/showAlert';
import { addNotificationToken } from '@/core/user/deviceService';
import { selectUserCanRequestApi } from '@/core/user/selectors';
import { push } from '@/platform/push';
import type { PushMessage } from '@/platform/push/types';

async function registerDevice() {
  try {
    const token = await push.getToken();
    if (token) await addNotificationToken(token);
  } catch (error) {
    captureError(error, 'setupNotifications', Severity.Error);
  }
}

/** Registers the device of whoever signs in for messages, if they want any, and shows those that come. */
export function useNotification() {
  const { t } = useTranslation();
  const canRequest = useSelector(selectUserCanRequestApi);
  const [isAllowed, setIsAllowed] = useState(false);

  useEffect(() => {
    if (!canRequest) return;
    push.requestPermission().then((isGranted) => {
      if (!isGranted) return;
      setIsAllowed(true);
      registerDevice();
    });
  }, [canRequest]);

  useEffect(() => {
    if (!isAllowed) return;
    const show = (message: PushMessage) => {
      const { notification } = message;
      if (!notification) return void getNotification(message);
      const title = text(notification.title) ?? 'Notification popup';
      showAlert({ title, message: text(notification.body) ?? '', buttons: [{ text: t('common.OK') }] });
    };
    const subscriptions = [push.onMessage(show), push.onOpened(show)];
    return () => {
      for (const end of subscriptions) end();
    };
  }, [isAllowed, t]);
}

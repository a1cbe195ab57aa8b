import { getNotification } from '@/community/push/getNotification';
import { push } from '@/platform/push';

/** For messages that come while the app isn't in front; phones run this without any view. */
export function serveBackgroundMessages() {
  push.onBackgroundMessage(async (message) => {
    // The system shows the others by itself.
    if (!message.notification) await getNotification(message);
  });
}

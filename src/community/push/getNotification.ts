import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/push/types';

/** Shows a message of the community, which the system doesn't show by itself. */
export function getNotification({ messageId, data }: PushMessage) {
  return notifications.show({ id: messageId, title: data.title, body: data.sub_title, data });
}

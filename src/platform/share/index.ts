import { Platform, Share as ShareSheet } from 'react-native';
import type { Share } from './types';

export const share: Share = async ({ message, url, title }) => {
  // Android drops the link unless it is part of the message.
  const content = Platform.OS === 'ios' ? { message, url, title } : { message: `${message}\n${url}`, title };
  const { action } = await ShareSheet.share(content, { dialogTitle: title });
  return action === ShareSheet.dismissedAction ? 'dismissed' : 'shared';
};

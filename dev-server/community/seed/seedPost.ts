import type { Attachment } from '../records.ts';
import type { SeededPoll } from './attachments.ts';
import type { MemberName } from './members.ts';
import type { TopicName } from './topics.ts';

/** In the order of the conversation; replies have none. "{ines}" in a text mentions her. */
export type SeededComment = [by: MemberName, text: string, likes?: number, replies?: SeededComment[]];

export interface SeededPost {
  by: MemberName;
  /** Hours before the server's start. */
  ago: number;
  text: string;
  attachments?: Attachment[];
  poll?: SeededPoll;
  topics?: TopicName[];
  likes?: number;
  comments?: SeededComment[];
  isPinned?: boolean;
  isHidden?: boolean;
  isAnonymous?: boolean;
  isEdited?: boolean;
}

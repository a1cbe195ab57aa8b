/** In the words of the wire; a poll is told by `entity_id`. Addresses that begin with "/" lie here. */
export interface Attachment {
  attachment_type: number;
  attachment_meta: Record<string, unknown>;
}

export interface Member {
  id: number;
  /** Of the viewer's profile. */
  uuid: string;
  name: string;
  /** Beginning with "/" when it lies here. */
  imageUrl: string;
  customTitle?: string;
  isManager?: boolean;
}

export interface Like {
  uuid: string;
  createdAt: number;
}

export interface Comment {
  id: string;
  uuid: string;
  text: string;
  createdAt: number;
  updatedAt: number;
  isEdited?: boolean;
  likes: Like[];
  /** Newest first; replies have none. */
  replies: Comment[];
  /** By which the sender knows it again. */
  tempId?: string;
}

export interface Post {
  id: string;
  uuid: string;
  heading: string;
  text: string;
  attachments: Attachment[];
  topicIds: string[];
  createdAt: number;
  updatedAt: number;
  isEdited?: boolean;
  isPinned?: boolean;
  isHidden?: boolean;
  isAnonymous?: boolean;
  likes: Like[];
  savedBy: string[];
  seenBy: string[];
  /** Newest first. */
  comments: Comment[];
  tempId?: string;
}

export interface Topic {
  id: string;
  name: string;
  isEnabled: boolean;
}

export interface Poll {
  id: string;
  title: string;
  options: { id: string; text: string; uuid: string }[];
  /** Results of an instant poll show after the vote, those of a deferred one after the end. */
  type: 'instant' | 'deferred';
  rule: 'exactly' | 'at_max' | 'at_least';
  number: number;
  isAnonymous: boolean;
  allowsOptions: boolean;
  createdAt: number;
  expiresAt: number;
  /** The options that each member has chosen. */
  votes: Record<string, string[]>;
}

/** Something that a member is told of. */
export interface Activity {
  id: string;
  /** Who is told. */
  uuid: string;
  kind: ActivityKind;
  /** Who did it, the latest last. */
  actors: string[];
  postId?: string;
  commentId?: string;
  /** What a manager wrote. */
  words?: string;
  /** Where a press leads; to the post when absent. */
  cta?: string;
  isRead: boolean;
  createdAt: number;
  updatedAt: number;
}

export type ActivityKind =
  | 'postLiked'
  | 'commentLiked'
  | 'commented'
  | 'replied'
  | 'mentionedInPost'
  | 'mentionedInComment'
  | 'pinned'
  | 'postRemoved'
  | 'commentRemoved'
  | 'notice';

export interface Report {
  entityId: string;
  entityType: number;
  uuid: string;
  tagId: number;
  reason: string;
  reportedBy: string;
}

/** A device on which a member wants to be told. */
export interface Device {
  id: string;
  token: string;
  uuid: string;
}

/** All that the community service keeps. */
export interface Community {
  members: Record<string, Member>;
  /** Newest first. */
  posts: Post[];
  topics: Topic[];
  polls: Record<string, Poll>;
  activities: Activity[];
  reports: Report[];
  devices: Device[];
  /** By member: the posts as last ranked for them. */
  rankings: Record<string, string[]>;
  endedSessions: string[];
  /** Tokens of earlier rounds are too old. */
  tokenRounds: { access: number; refresh: number };
  lastId: number;
}

import * as activities from '../community/activities.ts';
import * as comments from '../community/comments.ts';
import * as feeds from '../community/feeds.ts';
import * as links from '../community/links.ts';
import * as members from '../community/members.ts';
import * as polls from '../community/polls.ts';
import * as posts from '../community/posts.ts';
import * as reports from '../community/reports.ts';
import * as tokens from '../community/tokens.ts';
import * as topics from '../community/topics.ts';
import type { Routes } from '../types.ts';

export { findViewer } from '../community/tokens.ts';

const parts = [activities, comments, feeds, links, members, polls, posts, reports, tokens, topics];

/** A service of its own, below an address of its own; its routes look at its own tokens themselves. */
export const publicRoutes: Routes = Object.fromEntries(
  parts
    .flatMap(({ routes }) => Object.entries(routes))
    .map(([call, route]) => [call.replace(' /', ' /community/'), route]),
);

import { FeedScreenNames, NAVIGATED_FROM_NOTIFICATION } from '../../client/screenNames';
import type { CXActivityViewData } from '../../store/records';

const POST = /^route:\/\/post_detail\?post_id=\w+$/;
const COMMENT = /^route:\/\/post_detail\?post_id=\w+&comment_id=\w+$/;

/** The screen that an activity is about; nothing for one that only tells. */
export function findTarget({ cta = '', activityEntityData: entity }: CXActivityViewData) {
  const { POST_DETAIL, UNIVERSAL_FEED } = FeedScreenNames;
  const post = (id: string | undefined) => ({
    screen: POST_DETAIL,
    params: [id, NAVIGATED_FROM_NOTIFICATION],
  });
  if (POST.test(cta)) return post(entity?.id);
  if (COMMENT.test(cta)) return post(entity?.postId || entity?.id);
  // The feed knows whether there may be a new post now.
  if (cta === 'route://create_post') {
    return { screen: UNIVERSAL_FEED, params: { navigationRoute: 'create_post' } };
  }
  if (cta === 'route://feed?type=universal') return { screen: UNIVERSAL_FEED, params: undefined };
  return undefined;
}

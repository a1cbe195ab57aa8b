import { communityWord, WordAction } from '../client/words';

/** In place of a post that is gone. */
export const deletedPost = () => `Deleted ${communityWord('post', WordAction.allSmallSingular)}`;

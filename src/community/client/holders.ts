import type { CXFeedClient } from './CXFeedClient';
import type { CommunityConfig, CommunityConfigType } from './served';

/** What the host may take over from the feed. */
export interface CXFeedCallbacks {
  onBackPressOnCarouselScreen?(): void;
}
export type CXCarouselScreenCallbacks = CXFeedCallbacks;

let myClient: CXFeedClient | undefined;
let cxFeedInterface: CXFeedCallbacks | undefined;
let communityConfigs: CommunityConfig[] | undefined;

/** The client of the member who is in the feed now, for code outside its screens; these use `useFeedClient`. */
export const Client = {
  get myClient() {
    return myClient;
  },
  setMyClient(client: CXFeedClient) {
    myClient = client;
  },
};

export const CallBack = {
  get cxFeedInterface() {
    return cxFeedInterface;
  },
  setCXFeedInterface(callbacks: CXFeedCallbacks) {
    cxFeedInterface = callbacks;
  },
};

export const CommunityConfigs = {
  get communityConfigs() {
    return communityConfigs;
  },
  setCommunityConfigs(configs: CommunityConfig[] | undefined) {
    communityConfigs = configs;
  },
  getCommunityConfigs<Type extends CommunityConfigType>(type: Type) {
    return communityConfigs?.find((config) => config?.type === type) as CommunityConfig<Type> | undefined;
  },
};

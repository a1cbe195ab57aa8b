import { useEffect, useState } from 'react';
import type { CXCoreCallbacks, CXFeedClient } from '../../client/CXFeedClient';
import { initMyClient } from '../../client/initMyClient';
import { ContextProvider } from '../../store/ContextProvider';
import { CXFeedProvider, type CXFeedProviderProps } from '../startup/CXFeedProvider';

interface CXOverlayProviderProps extends CXFeedProviderProps {
  /** The host's own, which outlives the feed. Each member needs another one. */
  myClient?: CXFeedClient;
  callbackClass?: CXCoreCallbacks;
}

/** The feed's root, around its screens. It belongs to one member: give another one another `key`. */
export function CXOverlayProvider({ myClient, callbackClass, ...props }: CXOverlayProviderProps) {
  const [{ client, isOwn }] = useState(() => ({ client: myClient ?? initMyClient(), isOwn: !myClient }));
  useEffect(() => client.setCXSDKCallbacks(callbackClass), [client, callbackClass]);
  // An edit runs effects again, and the client has ended then: the feed begins anew. @refresh reset
  useEffect(() => (isOwn ? () => client.end() : undefined), [client, isOwn]);
  return (
    <ContextProvider client={client}>
      <CXFeedProvider {...props} />
    </ContextProvider>
  );
}

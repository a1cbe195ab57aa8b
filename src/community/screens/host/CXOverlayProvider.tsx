import { useEffect, useState } from 'react';
import type { CXCoreCallbacks } from '../../client/CXFeedClient';
import { initMyClient } from '../../client/initMyClient';
import { ContextProvider } from '../../store/ContextProvider';
import { CXFeedProvider, type CXFeedProviderProps } from '../startup/CXFeedProvider';

interface CXOverlayProviderProps extends CXFeedProviderProps {
  callbackClass?: CXCoreCallbacks;
}

/** The feed's root, around its screens. It belongs to one member: give another one another `key`. */
export function CXOverlayProvider({ callbackClass, ...props }: CXOverlayProviderProps) {
  const [client] = useState(initMyClient);
  useEffect(() => client.setCXSDKCallbacks(callbackClass), [client, callbackClass]);
  // An edit runs effects again, and the client has ended then: the feed begins anew. @refresh reset
  useEffect(() => () => client.end(), [client]);
  return (
    <ContextProvider client={client}>
      <CXFeedProvider {...props} />
    </ContextProvider>
  );
}

import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { useEffectEvent } from '@/common/useEffectEvent';
import { links } from '@/platform/links';

/** Keeps what a screen shows in its address, where the viewer has one: there it outlives a reload. */
export function useAddressParam(name: string, value = '') {
  const navigation = useNavigation();
  const { params = {} } = useRoute() as { params?: Record<string, string | undefined> };

  const write = useEffectEvent((wanted: string) => {
    const isWritten = (params[name] ?? '') === wanted;
    if (links.showAddress && !isWritten) navigation.setParams({ [name]: wanted || undefined });
  });
  // The address follows the screen, not the other way round.
  useEffect(() => write(value), [value]);
}

/*
 * Keeps the data saver choice in state and writes each toggle to storage. Each use of the hook
 * reads and holds its own copy.
 */
import { useCallback, useEffect, useState } from 'react';
import { storage } from '@/platform/storage';

const dataSaverStorageKey = 'dataSaver';

/** The device's wish for small films; off until it has been read. */
export function useDataSaver() {
  const [stored, setStored] = useState<boolean>();

  useEffect(() => {
    storage
      .getItem(dataSaverStorageKey)
      .catch(() => null)
      .then((text) => setStored((held) => held ?? text === 'true'));
  }, []);

  const dataSaver = stored === true;
  const toggleDataSaver = useCallback(() => {
    setStored(!dataSaver);
    storage.setItem(dataSaverStorageKey, String(!dataSaver)).catch(() => undefined);
  }, [dataSaver]);

  return { dataSaver, isDataSaverRead: stored !== undefined, toggleDataSaver };
}

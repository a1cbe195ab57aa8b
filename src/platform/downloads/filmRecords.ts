import type { FilmKey } from './createDownloads';
import { DATABASE, hasDatabase } from './database';

/** A film that is here or was asked for. */
export interface FilmRecord extends FilmKey {
  videoJson: string;
  /** The engine's address for what it has stored; empty until that is all of it. */
  localURL: string;
}

interface Manifest {
  streams: { segments: { dataKey: number; initSegmentKey: number | null }[] }[];
}

// The engine's manifests name every piece of a film, which makes them slow to read: what is here is noted apart.
const RECORDS = 'films';
const ENGINE = 'shaka_offline_db';
const MANIFESTS = 'manifest-v5';
const PIECES = 'segment-v5';

const resultOf = <Value>(request: IDBRequest<Value>) =>
  new Promise<Value>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/** Ends when all is written. Browsers break connections that are left open. */
async function transact<Value>(
  opening: IDBOpenDBRequest,
  stores: string[],
  run: (...stores: IDBObjectStore[]) => Promise<Value>,
): Promise<Value> {
  const database = await resultOf(opening);
  try {
    const transaction = database.transaction(stores, 'readwrite');
    const isWritten = new Promise((resolve, reject) => {
      transaction.oncomplete = resolve;
      transaction.onabort = () => reject(transaction.error);
    });
    const [result] = await Promise.all([
      run(...stores.map((name) => transaction.objectStore(name))),
      isWritten,
    ]);
    return result;
  } finally {
    database.close();
  }
}

function inRecords<Value>(run: (records: IDBObjectStore) => Promise<Value>) {
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () =>
    opening.result.createObjectStore(RECORDS, { keyPath: ['userId', 'assetId'] });
  return transact(opening, [RECORDS], run);
}

async function inEngine(run: (manifests: IDBObjectStore, pieces: IDBObjectStore) => Promise<void>) {
  // The engine makes its stores with its first film.
  if (!(await hasDatabase(ENGINE))) return;
  await transact(indexedDB.open(ENGINE), [MANIFESTS, PIECES], run);
}

const manifestOf = ({ localURL }: FilmRecord) => Number(localURL.split('/').pop());

function piecesOf({ streams }: Manifest) {
  const segments = streams.flatMap((stream) => stream.segments);
  const keys = segments.flatMap(({ dataKey, initSegmentKey }) => [dataKey, initSegmentKey]);
  return new Set(keys.filter((key) => key !== null));
}

export const listRecords = () => inRecords<FilmRecord[]>((records) => resultOf(records.getAll()));

export const findRecord = ({ userId, assetId }: FilmKey) =>
  inRecords<FilmRecord | undefined>((records) => resultOf(records.get([userId, assetId])));

export const addRecord = (record: FilmRecord) => inRecords((records) => resultOf(records.put(record)));

/** The record goes first, and what is cut off after it is a remain. */
export async function removeFilm({ userId, assetId }: FilmKey): Promise<void> {
  const record = await inRecords<FilmRecord | undefined>(async (records) => {
    const found = await resultOf(records.get([userId, assetId]));
    records.delete([userId, assetId]);
    return found;
  });
  if (!record) return;
  const manifest = manifestOf(record);
  await inEngine(async (manifests, pieces) => {
    const held: Manifest | undefined = await resultOf(manifests.get(manifest));
    manifests.delete(manifest);
    for (const piece of held ? piecesOf(held) : []) pieces.delete(piece);
  });
}

/** Deletes what downloads have left that never ended. While one is running, its pieces look the same. */
export async function deleteRemains(): Promise<void> {
  const kept = new Set<IDBValidKey>((await listRecords()).map(manifestOf));
  await inEngine(async (manifests, pieces) => {
    const named = new Set<IDBValidKey>();
    for (const key of await resultOf(manifests.getAllKeys())) {
      if (kept.has(key)) for (const piece of piecesOf(await resultOf(manifests.get(key)))) named.add(piece);
      else manifests.delete(key);
    }
    for (const key of await resultOf(pieces.getAllKeys())) if (!named.has(key)) pieces.delete(key);
  });
}

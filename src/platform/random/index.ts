/*
 * Passes both tasks to expo-crypto, whose digests are hexadecimal unless told otherwise.
 */
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import type { Sha256, Uuid } from './types';

export const uuid: Uuid = randomUUID;

export const sha256: Sha256 = (text) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text);

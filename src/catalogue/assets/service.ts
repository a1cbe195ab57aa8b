import type { Asset } from '@/common/asset';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';
import { assetShape } from './assetShape';

export async function getAsset(assetId: string): Promise<Asset> {
  const response = await api().get(`/asset/v2/${encodeURIComponent(assetId)}`);
  // One that was merged with another answers with that one's id, under which nobody here would look for it.
  return recordOf(response, (title) => assetShape({ ...(title as Asset), id: assetId }));
}

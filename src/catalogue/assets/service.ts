import type { Asset } from '@/common/asset';
import { recordOf } from '@/core/api/answers';
import { api } from '@/core/api/api';

export async function getAsset(assetId: string): Promise<Asset> {
  return recordOf(await api().get(`/asset/v2/${encodeURIComponent(assetId)}`));
}

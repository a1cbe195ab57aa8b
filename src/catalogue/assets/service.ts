import type { Asset } from '@/common/asset';
import { api } from '@/core/api/api';

export async function getAsset(assetId: string): Promise<Asset> {
  const { data } = await api().get(`/asset/v2/${encodeURIComponent(assetId)}`);
  return data;
}

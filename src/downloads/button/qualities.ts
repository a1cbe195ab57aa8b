import { Resolution } from '@/common/account';

export interface QualityOption {
  label: string;
  value: string;
}

export const DEFAULT_QUALITY = '540';

const options: Record<string, QualityOption> = {
  2160: { label: '4K (2160p)', value: '2160' },
  1080: { label: 'Full HD (1080p)', value: '1080' },
  720: { label: 'HD (720p)', value: '720' },
  540: { label: 'SD (540p)', value: '540' },
  360: { label: 'SD (360p)', value: '360' },
  270: { label: 'SD (270p)', value: '144' },
};

/** Of the picture heights that a plan allows those that can be chosen. */
export const getQualityOptions = (heights: readonly (number | string)[] = []) =>
  heights.flatMap((height) => options[height] ?? []);

/** The smallest picture has a value that is no height. */
export const getResolution = (value: string): Resolution =>
  value in Resolution ? Number(value) : Resolution.SD270;

/*
 * Opens the system's choosers through Expo and brings their answers into the app's own form. Gaps
 * in what the system tells are filled here, so each picked file has a type and each picked picture
 * or video a name.
 */
import { getDocumentAsync } from 'expo-document-picker';
import {
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import type { Pickers } from './types';

const mediaTypes: Record<string, MediaType[]> = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

/** Some systems name neither the file nor its type. */
const usualTypes: Record<string, string> = { video: 'video/mp4', image: 'image/jpeg' };

export const pickers: Pickers = {
  // Zero is the library's sign for no limit, and as it isn't 1 it also allows several files.
  async selectImageVideo(kind, count = 0) {
    const { canceled, assets } = await launchImageLibraryAsync({
      mediaTypes: mediaTypes[kind],
      allowsMultipleSelection: count !== 1,
      selectionLimit: count,
      // iPhones would otherwise give HEIC and HEVC files, which most other devices can't show.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    });
    if (canceled) return { didCancel: true };
    return {
      assets: assets.map(({ uri, type, mimeType, fileName, fileSize, duration }) => ({
        uri,
        type: mimeType ?? usualTypes[type ?? 'image'] ?? 'image/jpeg',
        fileName: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
        fileSize,
        ...(duration && { duration: duration / 1000 }),
      })),
    };
  },

  async selectDocument() {
    const { assets } = await getDocumentAsync({ type: 'application/pdf', multiple: true });
    // The assets are null after a cancelled choice, which gives an empty list.
    return (assets ?? []).map(({ uri, name, size, mimeType }) => ({
      uri,
      name,
      size,
      type: mimeType ?? 'application/pdf',
    }));
  },
};

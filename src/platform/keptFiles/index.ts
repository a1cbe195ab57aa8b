import { Directory, File, Paths } from 'expo-file-system';
import { uuid } from '@/platform/random';
import type { KeptFiles } from './types';

// The system may move the folder between two starts, so an address is made anew each time.
const folder = () => new Directory(Paths.document, 'kept');
const fileOf = (name: string) => new File(folder(), name);

export const keptFiles: KeptFiles = {
  async keep(uri) {
    const original = new File(uri);
    folder().create({ intermediates: true, idempotent: true });
    const name = `${uuid()}${original.extension}`;
    await original.copy(fileOf(name));
    return name;
  },
  async addressOf(name) {
    const file = fileOf(name);
    return file.exists ? file.uri : undefined;
  },
  async clear(except = []) {
    const files = folder().exists ? folder().list() : [];
    for (const file of files) if (!except.includes(file.name)) file.delete();
  },
};

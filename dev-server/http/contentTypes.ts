/*
 * Finds the content type for a file's name by its extension; here .ts is a piece of video, not
 * TypeScript.
 */
import { extname } from 'node:path';

const types: Record<string, string> = {
  '.aac': 'audio/aac',
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.m4s': 'video/mp4',
  '.map': 'application/json',
  '.mp4': 'video/mp4',
  '.mpd': 'application/dash+xml',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ts': 'video/mp2t',
  '.ttf': 'font/ttf',
  '.vtt': 'text/vtt; charset=utf-8',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

export function contentType(file: string) {
  // Only the last extension counts, in either case: app.js.map is JSON, and PHOTO.JPG a JPEG.
  // Unknown or absent ones become plain bytes.
  return types[extname(file).toLowerCase()] ?? 'application/octet-stream';
}

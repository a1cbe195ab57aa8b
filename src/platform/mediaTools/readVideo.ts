/** Opens a film far enough to read something of it. */
export function readVideo<Result>(uri: string, read: (video: HTMLVideoElement) => Result | Promise<Result>) {
  const video = Object.assign(document.createElement('video'), { muted: true, preload: 'auto' });
  return new Promise<Result>((resolve, reject) => {
    video.addEventListener('loadeddata', () => Promise.resolve(read(video)).then(resolve, reject));
    video.addEventListener('error', () => reject(new Error('The film cannot be read')));
    video.src = uri;
  }).finally(() => video.removeAttribute('src'));
}

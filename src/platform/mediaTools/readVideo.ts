/** Milliseconds. Some browsers load nothing of a film until it is played. */
const PATIENCE = 15_000;

/** Opens a film far enough to read something of it. */
export function readVideo<Result>(uri: string, read: (video: HTMLVideoElement) => Result | Promise<Result>) {
  const video = Object.assign(document.createElement('video'), { muted: true, preload: 'auto' });
  let timer: ReturnType<typeof setTimeout>;
  return new Promise<Result>((resolve, reject) => {
    const fail = () => reject(new Error('The film cannot be read'));
    timer = setTimeout(fail, PATIENCE);
    video.addEventListener('loadeddata', () => Promise.resolve(read(video)).then(resolve, reject));
    video.addEventListener('error', fail);
    video.src = uri;
  }).finally(() => {
    clearTimeout(timer);
    video.removeAttribute('src');
  });
}

/*
 * Answers a request to play something: it finds the entry and the wanted content, checks rights
 * and age, then returns stream addresses with a playlist. The playlist mixes content and
 * advertisement stretches and begins at the resume point taken from the viewer's watching list. A
 * second route checks the shape of a device's download list and stores nothing.
 */
import { ContentType, type Frame, FrameType } from '../../src/common/asset.ts';
import { findEntry } from '../catalogue/entries.ts';
import { isSuitable, rightsTo, TOO_YOUNG } from '../catalogue/rights.ts';
import { streamOf, trailerOf } from '../catalogue/streams.ts';
import { assetMaker } from '../catalogue/toAsset.ts';
import { liveStream } from '../data/streams.ts';
import { refuse } from '../refuse.ts';
import type { Routes, WatchingItem } from '../types.ts';

interface Stretch {
  type: 'PLAY_CONTENT' | 'PLAY_ADS';
  start: number;
  end: number;
}

/**
 * Cuts a stream at its advertisement breaks, from the resume point on. A break at the very beginning is played
 * whatever the resume point, the ones that were watched before are left out.
 */
export function playlistFor(frames: Frame[], duration: number, resumeAt: number): Stretch[] {
  // With breaks at 0–30 and 600–630, a duration of 1800 and a resume point of 700, the result is
  // ads 0–30, then content 700–1800. Content up to 600 ends before the resume point, so it is
  // dropped.
  const playlist: Stretch[] = [];
  let position = 0;
  const addContent = (end: number) => {
    const start = Math.max(position, resumeAt);
    if (start < end) playlist.push({ type: 'PLAY_CONTENT', start, end });
  };
  // The filter makes a new array, so the sort leaves the caller's frames in their own order; the
  // same frames also go out in the response.
  const breaks = frames.filter(({ type }) => type === FrameType.ADS).sort((a, b) => a.start - b.start);
  for (const { start, end } of breaks) {
    addContent(start);
    if (start === 0 || start >= resumeAt) playlist.push({ type: 'PLAY_ADS', start, end });
    position = end;
  }
  addContent(duration);
  return playlist;
}

function resumePoint(item: WatchingItem | undefined) {
  // A finished title starts over from 0, like one that was not watched.
  return item && !item.finished ? item.currentSecond : 0;
}

export const routes: Routes = {
  'POST /asset/:id/playback': (request, context) => {
    const { params, query, body, viewer } = request;
    const entry = findEntry(params.id ?? '');
    if (!entry) return refuse(404, 'asset/not-found');

    const { playbackId, deviceId } = (body ?? {}) as Record<string, unknown>;
    const { contents = [] } = assetMaker(request, context).toListed(entry);
    const content = contents.find(({ slug }) => slug === query.get('contentId'));
    if (!content || !playbackId || !deviceId) return refuse(400, 'error/validation_error');

    const isTrailer = content.type === ContentType.TRAILER;
    const { reason } = rightsTo(entry, viewer, context.now());
    // A trailer plays without rights to the film, but the age check below still holds for it.
    if (reason && !isTrailer) return refuse(403, reason);
    if (!isSuitable(entry, viewer)) return refuse(403, TOO_YOUNG);
    // Live content leaves here, with HLS alone and no playlist.
    if (content.type === ContentType.LIVE)
      return { body: [{ type: 'HLS', url: context.origin + liveStream.hls }] };

    const { duration, frames, dash, hls } = isTrailer ? trailerOf(entry) : streamOf(entry);
    const isKept = query.get('playing') === 'offline';
    const startsAnew = isTrailer || isKept;
    const resumeAt = startsAnew ? 0 : resumePoint(viewer.library.watching[entry.id]);
    // A download is known by its address, and several titles play the same film.
    const media = context.origin + (isKept ? `/offline/${encodeURIComponent(entry.id)}` : '');
    const shared = { playlist: playlistFor(frames, duration, resumeAt), frames };
    return {
      body: [
        { type: 'DASH', url: media + dash, ...shared },
        { type: 'HLS', url: media + hls, ...shared },
      ],
    };
  },

  /** What a device holds to watch offline. */
  'PUT /session/offline': ({ body }) => {
    const { deviceId, assetUuids } = (body ?? {}) as Record<string, unknown>;
    return deviceId && Array.isArray(assetUuids) ? { status: 204 } : refuse(400, 'error/validation_error');
  },
};

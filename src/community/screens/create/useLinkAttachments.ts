import { useEffect, useMemo, useRef, useState } from 'react';
import { useEffectEvent } from '@/common/useEffectEvent';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { hasFailed } from '../../client/CXFeedResponse';
import { detectURLs } from '../../client/links';
import type { CXFeedPostAttachment } from '../../client/requests';
import type { OgTags } from '../../client/served';
import { convertLinkMetaData } from '../../store/attachments';
import { useFeedClient } from '../../store/ContextProvider';

export interface LinkAttachments {
  formattedLinkAttachments: CXFeedPostAttachment[];
  /** Takes those of the post that is edited, and its text. */
  holdLinks(links: CXFeedPostAttachment[], text: string): void;
  showLinkPreview: boolean;
  /** For good: none is offered again on this screen. */
  closeLinkPreview(): void;
}

interface HeldLink {
  link: CXFeedPostAttachment;
  /** It stays as long as one of them is in the text; for good without any. */
  urls: string[];
}

const PAUSE_MS = 500;

/** The pages that a text names, as they describe themselves. */
export function useLinkAttachments(text: string): LinkAttachments {
  const client = useFeedClient();
  const urls = useMemo(() => detectURLs(text), [text]);
  const [held, setHeld] = useState<HeldLink[]>([]);
  const [isClosed, setIsClosed] = useState(false);
  const known = useRef(new Map<string, OgTags>());

  async function describe(url: string) {
    if (!known.current.has(url)) {
      const answer = await client.decodeURL({ url });
      if (!hasFailed(answer) && answer.data.ogTags) known.current.set(url, answer.data.ogTags);
    }
    const page = known.current.get(url);
    return page ? convertLinkMetaData([page]).map((link) => ({ link, urls: [url] })) : [];
  }

  const detect = useEffectEvent(async (run: AbortSignal) => {
    const found = (await Promise.all(urls.map(describe))).flat();
    if (run.aborted || !found.length) return;
    setHeld(found);
    const link = found[0]?.link.attachmentMeta.ogTags?.url;
    if (link) CXFeedAnalytics.track(Events.LINK_ATTACHED_IN_POST, { link });
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of the text begins the pause anew
  useEffect(() => {
    const run = new AbortController();
    const timer = setTimeout(() => detect(run.signal), PAUSE_MS);
    return () => {
      clearTimeout(timer);
      run.abort();
    };
  }, [text]);

  const shown = isClosed
    ? []
    : held.filter((one) => !one.urls.length || one.urls.some((url) => urls.includes(url)));
  return {
    formattedLinkAttachments: shown.map(({ link }) => link),
    holdLinks: (links, itsText) => setHeld(links.map((link) => ({ link, urls: detectURLs(itsText) }))),
    showLinkPreview: shown.length > 0,
    closeLinkPreview: () => setIsClosed(true),
  };
}

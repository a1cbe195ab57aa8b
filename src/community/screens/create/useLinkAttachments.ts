import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CXFeedAnalytics, Events } from '../../client/analytics';
import { hasFailed } from '../../client/CXFeedResponse';
import { detectURLs } from '../../client/links';
import type { CXFeedPostAttachment } from '../../client/requests';
import type { OgTags } from '../../client/served';
import { convertLinkMetaData } from '../../store/attachments';
import { useFeedClient } from '../../store/ContextProvider';

export interface LinkAttachments {
  formattedLinkAttachments: CXFeedPostAttachment[];
  /** Of the post that is edited. */
  setFormattedLinkAttachments(links: CXFeedPostAttachment[]): void;
  showLinkPreview: boolean;
  /** For good: none is offered again on this screen. */
  closeLinkPreview(): void;
}

const PAUSE_MS = 500;

/** The pages that a text names, as they describe themselves. */
export function useLinkAttachments(text: string): LinkAttachments {
  const client = useFeedClient();
  const [links, setLinks] = useState<CXFeedPostAttachment[]>([]);
  const closedOnce = useRef(false);
  const known = useRef(new Map<string, OgTags>());
  /** In the text that was looked at last. */
  const addresses = useRef<string[]>([]);

  async function describe(url: string) {
    if (!known.current.has(url)) {
      const answer = await client.decodeURL({ url });
      if (!hasFailed(answer) && answer.data.ogTags) known.current.set(url, answer.data.ogTags);
    }
    return known.current.get(url) ?? [];
  }

  const detect = useEffectEvent(async (run: AbortSignal) => {
    const urls = detectURLs(text);
    const pages = (await Promise.all(urls.map(describe))).flat();
    if (run.aborted) return;
    // What a post came with stays until its address goes, also when nothing is known of the page now.
    const hasGone = addresses.current.length > 0 && !urls.some((url) => addresses.current.includes(url));
    addresses.current = urls;
    if (pages.length || hasGone) setLinks(closedOnce.current ? [] : convertLinkMetaData(pages));
    const link = pages[0]?.url;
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

  return {
    formattedLinkAttachments: links,
    setFormattedLinkAttachments: setLinks,
    showLinkPreview: links.length > 0,
    closeLinkPreview() {
      closedOnce.current = true;
      setLinks([]);
    },
  };
}

/*
 * Turns the metric events of iPhone downloads into spans for the crash reports. A start opens a
 * transaction, each part becomes a child of it, and an end or a failure closes both. The open
 * spans are kept by asset id, so downloads that run side by side don't mix.
 */
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { selectFirebaseUserId } from '@/core/user/selectors';
import { crashReports } from '@/platform/crashReports';
import type { Span } from '@/platform/crashReports/types';
import {
  createDownloadEmitter,
  type OfflineMetricsEvent,
  OfflineMetricsEventType,
} from '@/platform/downloads';
import { os } from '@/platform/os';

const emitter = createDownloadEmitter();

interface Measured {
  transaction: Span;
  /** The part that is running. */
  step?: Span;
}

function endWell(span?: Span) {
  span?.tag({ failed: false });
  span?.end();
}

/** Measures downloads by the points in time that iPhones tell. */
export function useDownloadMetricsEmitter() {
  const store = useStore<Parameters<typeof selectFirebaseUserId>[0]>();

  useEffect(() => {
    if (os() !== 'ios') return;
    const downloads = new Map<string, Measured>();

    function onMetrics(event: OfflineMetricsEvent) {
      const { event_type, asset_id, transaction_name, operation_name = '' } = event;
      const user = { 'firebase.userUuid': selectFirebaseUserId(store.getState()) };
      if (event_type === OfflineMetricsEventType.TRANSACTION_START) {
        // With || an empty name falls back to "download" as well, not just an absent one.
        const transaction = crashReports.startTransaction(transaction_name || 'download');
        transaction.tag({ asset_id, ...user });
        downloads.set(asset_id, { transaction });
        return;
      }

      const measured = downloads.get(asset_id);
      // No entry means that the start wasn't heard here or that the download has already ended.
      if (!measured) return;
      const { transaction, step } = measured;
      switch (event_type) {
        case OfflineMetricsEventType.CHILD_OPERATION_START:
          // Parts follow one another: when "segments" starts, "manifest" ends as a success.
          endWell(step);
          measured.step = transaction.startChild(operation_name);
          measured.step.tag({ asset_id });
          // It returns instead of breaking, since a break would reach the delete below and forget
          // a download that is still running.
          return;
        case OfflineMetricsEventType.TRANSACTION_END:
          endWell(step);
          endWell(transaction);
          break;
        case OfflineMetricsEventType.TRANSACTION_FAILED: {
          // What is left in failure, such as error_code, goes to both spans; underlying_errors
          // goes to the transaction alone.
          const { event_type: _, asset_id: __, transaction_name: ___, underlying_errors, ...failure } = event;
          step?.tag({ ...failure, ...user, failed: true });
          step?.end('internal_error');
          transaction.tag({ ...failure, ...user, underlying_errors, failed: true });
          transaction.end();
        }
      }
      downloads.delete(asset_id);
    }

    const listener = emitter.addListener('OfflineMetricsEvent', onMetrics);
    return () => listener.remove();
  }, [store]);
}

import { Component, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { captureError, Severity } from '@/core/errors/captureError';
import { restart } from '@/platform/restart';
import { RetryButton } from '@/ui/buttons/RetryButton';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { Icon } from '@/ui/icons/Icon';
import { ErrorPage } from './ErrorPage';

interface ErrorBoundaryProps {
  /** Stands in for what has failed; a whole page with a way on when absent. */
  fallback?: ReactNode;
  /** What is drawn; after a failure, only another one is tried. */
  subject?: unknown;
  children?: ReactNode;
}

/** An error while drawing takes down what stands inside the boundary, and nothing else. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    const isWholePage = this.props.fallback === undefined;
    captureError(error, 'ui/ErrorBoundary', isWholePage ? Severity.Fatal : Severity.Error);
  }

  override componentDidUpdate(before: ErrorBoundaryProps, { hasFailed }: { hasFailed: boolean }) {
    // Failed just now, it isn't tried again.
    if (hasFailed && this.props.subject !== before.subject) this.setState({ hasFailed: false });
  }

  override render() {
    const { children, fallback = <CrashPage /> } = this.props;
    return this.state.hasFailed ? fallback : children;
  }
}

function CrashPage() {
  const { t } = useTranslation();
  return (
    <ErrorPage>
      <EmptyPage
        icon={<Icon name="Warning" width={56} opacity={0.8} />}
        title={t('errorPage.genericErrorHeader')}
        description={t('errorPage.genericErrorMessage')}
      >
        {/* What failed to draw would fail again with what the app holds in memory. */}
        <RetryButton onRetry={restart} />
      </EmptyPage>
    </ErrorPage>
  );
}

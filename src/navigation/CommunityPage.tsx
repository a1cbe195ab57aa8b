/*
 * Shows a fixed page on a gradient, with an icon, a heading and the translated notice that the
 * page isn't available.
 */
import { useTranslation } from 'react-i18next';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { Icon } from '@/ui/icons/Icon';

export function CommunityPage() {
  const { t } = useTranslation();
  return (
    <LinearGradientWrapper>
      <EmptyPage
        icon={<Icon name="Community" width={72} opacity={0.6} />}
        title="Community"
        description={t('errors.pageNotAvailable')}
      />
    </LinearGradientWrapper>
  );
}

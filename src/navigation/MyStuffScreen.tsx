import { useTranslation } from 'react-i18next';
import { MyStuffScreenNames } from '@/core/navigation/screenNames';
import { EmptyPage } from '@/ui/frames/EmptyPage';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { Icon } from '@/ui/icons/Icon';
import { MyStuff } from './lazyScreens';
import { TabStack } from './TabStack';

export const MyStuffScreen = () => (
  <TabStack name={MyStuffScreenNames.myStuff} component={MyStuff} offlinePage={<Downloads />} />
);

/** All that the tab can show without a connection. The app can't download anything yet. */
function Downloads() {
  const { t } = useTranslation();
  return (
    <LinearGradientWrapper>
      <EmptyPage
        icon={<Icon name="Download" width={72} opacity={0.6} />}
        title={t('downloads.empty.heading')}
      />
    </LinearGradientWrapper>
  );
}

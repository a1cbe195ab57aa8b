/*
 * Makes My Stuff the first screen of a TabStack and sets worksOffline, so a lost connection
 * doesn't swap it for the offline page.
 */
import { useTranslation } from 'react-i18next';
import { MyStuffScreenNames } from '@/core/navigation/screenNames';
import { MyStuff } from './lazyScreens';
import { TabStack } from './TabStack';

export function MyStuffScreen() {
  const { t } = useTranslation();
  return (
    <TabStack
      worksOffline
      name={MyStuffScreenNames.myStuff}
      component={MyStuff}
      title={t('mobile.tabNavigator.myStuff')}
    />
  );
}

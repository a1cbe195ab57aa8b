import { useTranslation } from 'react-i18next';
import { SearchScreenNames } from '@/core/navigation/screenNames';
import { SearchView } from './lazyScreens';
import { TabStack } from './TabStack';

export function SearchStackScreen() {
  const { t } = useTranslation();
  return (
    <TabStack
      name={SearchScreenNames.search}
      component={SearchView}
      title={t('mobile.tabNavigator.search')}
    />
  );
}

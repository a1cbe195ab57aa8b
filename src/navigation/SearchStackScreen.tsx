import { SearchScreenNames } from '@/core/navigation/screenNames';
import { SearchView } from './lazyScreens';
import { TabStack } from './TabStack';

export const SearchStackScreen = () => <TabStack name={SearchScreenNames.search} component={SearchView} />;

import { MyStuffScreenNames } from '@/core/navigation/screenNames';
import { MyStuff } from './lazyScreens';
import { TabStack } from './TabStack';

export const MyStuffScreen = () => (
  <TabStack name={MyStuffScreenNames.myStuff} component={MyStuff} worksOffline />
);

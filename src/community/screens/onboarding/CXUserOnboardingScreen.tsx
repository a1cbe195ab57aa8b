import type { FeedScreenProps } from '../routes';
import { UserOnboardingComponent } from './UserOnboardingComponent';
import { UserOnboardingContextProvider } from './UserOnboardingContextProvider';

export const CXUserOnboardingScreen = (props: FeedScreenProps<'UserOnboardingScreen'>) => (
  <UserOnboardingContextProvider {...props}>
    <UserOnboardingComponent />
  </UserOnboardingContextProvider>
);

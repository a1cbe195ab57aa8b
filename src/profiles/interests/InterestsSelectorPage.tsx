import { StackActions, useNavigation } from '@react-navigation/native';
import { HomeScreenNames } from '@/core/navigation/screenNames';
import { LinearGradientWrapper } from '@/ui/frames/LinearGradientWrapper';
import { InterestsSelector } from './InterestsSelector';

/** A new account's step between signing up and choosing a plan. */
export function InterestsSelectorPage() {
  const navigation = useNavigation();
  const choosePlan = () => {
    // A late answer would replace whatever has been opened meanwhile.
    if (!navigation.isFocused()) return;
    // Whoever leaves the plans has no use for the interests below them.
    navigation.dispatch(StackActions.replace(HomeScreenNames.upgrade));
  };
  return (
    <LinearGradientWrapper>
      <InterestsSelector onSave={choosePlan} />
    </LinearGradientWrapper>
  );
}

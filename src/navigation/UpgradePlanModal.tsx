import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { navigate, navigationRef } from '@/core/navigation/navigationRef';
import { useRedirectStateContext } from '@/core/navigation/redirectState';
import { RegisterScreenNames, RootNavigationScreenNames } from '@/core/navigation/screenNames';
import { setUpgradePlan } from '@/core/registration/actions';
import { selectUpgradePlan } from '@/core/registration/selectors';
import { selectIsOnline } from '@/core/settings/selectors';

const { main, register } = RootNavigationScreenNames;

const isOpen = () =>
  navigationRef.isReady() && navigationRef.getRootState()?.routes.some(({ name }) => name === register);

/**
 * The way to another plan, over the search, for as long as an upgrade is under way. It opens the root's own screens:
 * from a modal, those of a payment would lead nowhere.
 */
export function UpgradePlanModal() {
  const dispatch = useDispatch();
  const { setRedirectStateHandler } = useRedirectStateContext();
  const { upgradePlanStep = 'planForm' } = useSelector(selectUpgradePlan) ?? {};
  const canOpen = [useIsFocused(), useSelector(selectIsOnline)].every(Boolean);
  const [hasBegun, setHasBegun] = useState(false);

  useEffect(() => {
    if (!canOpen || hasBegun) return;
    setRedirectStateHandler({ state: navigationRef.getRootState() });
    setHasBegun(true);
  }, [canOpen, hasBegun, setRedirectStateHandler]);

  useEffect(() => {
    if (hasBegun) navigate(register, { screen: RegisterScreenNames[upgradePlanStep], pop: true });
  }, [hasBegun, upgradePlanStep]);

  useEffect(() => {
    if (!hasBegun) return;
    const stopListening = navigationRef.addListener('state', () => {
      // The viewer has left. The next upgrade begins with the plans.
      if (!isOpen()) dispatch(setUpgradePlan({ isUpgrading: false, upgradePlanStep: 'planForm' }));
    });
    return () => {
      stopListening();
      if (isOpen()) navigationRef.navigate(main, undefined, { pop: true });
    };
  }, [hasBegun, dispatch]);

  return null;
}

import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** By it browsers name their tab and the places of their history. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useNavigation();
  useEffect(() => navigation.setOptions({ title }), [navigation, title]);
}

/*
 * Rerenders its component when the store's answer to selectIsCasting changes.
 */
import { useSelector } from 'react-redux';
import { selectIsCasting } from './castingReducer';

export const useCheckIfChromecastInActiveState = () => useSelector(selectIsCasting);

import { showToastMessage } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import { ToastCard } from './ToastCard';

/** Mounted while the store wants a toast. */
export function CXToast() {
  const dispatch = useAppDispatch();
  const message = useAppSelector((state) => state.loader.message);
  return <ToastCard message={message} onHidden={() => dispatch(showToastMessage({ isToast: false }))} />;
}

import { showToastMessage } from '../../store/actions';
import { useAppDispatch, useAppSelector } from '../../store/ContextProvider';
import { ToastCard } from './ToastCard';

/** The store's message, as long as there is one. In a card that hides the feed's toast it stands once more. */
export function CXToast({ isEcho }: { isEcho?: boolean }) {
  const dispatch = useAppDispatch();
  const { isToast, message } = useAppSelector(({ loader }) => loader);
  if (!isToast) return null;
  const hide = () => dispatch(showToastMessage({ isToast: false }));
  return <ToastCard message={message} isEcho={isEcho} onHidden={hide} />;
}

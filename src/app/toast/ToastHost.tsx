import { useEffect, useReducer } from 'react';
import { nextToast } from './nextToast';
import { _registerToastListener } from './Toast';
import { ToastBar } from './ToastBar';

/** Shows the short messages that any part of the app sends; one host stands at the root. */
export function ToastHost() {
  const [{ toast, isLeaving }, send] = useReducer(nextToast, {});
  useEffect(() => {
    _registerToastListener((message, position) => send({ type: 'shown', toast: { message, position } }));
    return () => _registerToastListener();
  }, []);

  if (!toast) return null;
  return (
    <ToastBar
      key={toast.message}
      {...toast}
      isLeaving={isLeaving}
      onDismiss={() => send({ type: 'dismissed' })}
      onLeft={() => send({ type: 'left' })}
    />
  );
}

import type { ToastPosition } from './Toast';

export interface ToastMessage {
  message: string;
  position: ToastPosition;
}

export interface ToastState {
  toast?: ToastMessage;
  isLeaving?: boolean;
  /** Comes when the present one has left. */
  next?: ToastMessage;
}

export type ToastEvent = { type: 'shown'; toast: ToastMessage } | { type: 'dismissed' } | { type: 'left' };

/** Messages come one after the other; one that is still shown does not start anew. */
export function nextToast(state: ToastState, event: ToastEvent): ToastState {
  switch (event.type) {
    case 'shown':
      if (!state.toast) return { toast: event.toast };
      if (!state.isLeaving && state.toast.message === event.toast.message) return state;
      return { ...state, isLeaving: true, next: event.toast };
    case 'dismissed':
      return { ...state, isLeaving: true };
    case 'left':
      return { toast: state.next };
  }
}

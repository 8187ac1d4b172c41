/** A short message inside the app. */
export interface Notification {
  id: string;
  message: string;
  /** Seconds. */
  duration: number;
  type: string;
}

let created = 0;

function newNotification(): Notification {
  created += 1;
  const id = `noti_${created}`;
  return { id, message: id, duration: 5, type: 'plain' };
}

export const newSpinnerNotification = (message: string): Notification => ({
  ...newNotification(),
  message,
  duration: 0,
  type: 'short spinner',
});

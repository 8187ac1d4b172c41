import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import { canBeTappedAway } from '@/platform/dialogs/canBeTappedAway';
import type { DialogButton, DialogOptions } from '@/platform/dialogs/types';

type Alert = [title: string, message?: string, buttons?: DialogButton[], options?: DialogOptions];

/** An alert whose closing is never reported stops blocking others after this time. */
const blockingMs = 60_000;

/** Shows one alert at a time. */
class Alerter {
  isShowing = false;
  /** Milliseconds since 1970. */
  shownAt = 0;
  private waiting?: { alert: Alert; timer: ReturnType<typeof setTimeout> };

  /** Drops the alert, and its handlers with it, while another one is open. */
  readonly showAlert = (
    ...[title, message, buttons = [{ text: strings.buttons.ok }], options = {}]: Alert
  ): void => {
    if (this.blockedForMs() > 0) return;
    this.isShowing = true;
    this.shownAt = Date.now();
    dialogs.alert(
      title,
      message,
      buttons.map((button) => ({
        ...button,
        onPress: () => this.close(button.onPress),
      })),
      {
        // Here every button has a handler, so the dialog couldn't tell any more.
        cancelable: canBeTappedAway(buttons, options),
        onDismiss: () => this.close(options.onDismiss),
      },
    );
  };

  /** For an alert that must not get lost: it comes as soon as the open one closes. */
  readonly showAlertInTurn = (...alert: Alert): void => {
    const blockedForMs = this.blockedForMs();
    if (blockedForMs === 0) this.showAlert(...alert);
    else this.waiting ??= { alert, timer: setTimeout(() => this.showWaiting(), blockedForMs) };
  };

  private blockedForMs(): number {
    return this.isShowing ? Math.max(0, this.shownAt + blockingMs - Date.now()) : 0;
  }

  /** Frees the way first, so that the handler may show the next alert. */
  private close(handler?: () => void): void {
    this.isShowing = false;
    this.showWaiting();
    handler?.();
  }

  private showWaiting(): void {
    if (!this.waiting) return;
    const { alert, timer } = this.waiting;
    clearTimeout(timer);
    this.waiting = undefined;
    this.showAlertInTurn(...alert);
  }
}

export const AlertManager = new Alerter();

/*
 * Builds dialogs as objects with a show method, which reads the texts and hands them with the
 * buttons and handlers to AlertManager. Small builders cover the recurring buttons and shapes.
 * With showAlert a dialog is dropped, handlers included, while another one blocks; showAlertInTurn
 * lets it wait instead. The connection failure bypasses AlertManager, and a low battery leads to a
 * help screen without any dialog.
 */
import { helpers } from '@/i18n/helpers';
import { strings } from '@/i18n/strings';
import { dialogs } from '@/platform/dialogs';
import type { DialogButton } from '@/platform/dialogs/types';
import { links } from '@/platform/links';
import { appEnvironment } from '../environment';
import { AlertManager } from './AlertManager';
import { requestFailureWords } from './requestFailureWords';

type Handler = () => void;
/** Texts are read when a dialog is shown: the language is not chosen before the start. */
type Texts = () => [title: string, message?: string];

/**
 * Without a handler the button only closes the dialog, and the same holds for cancel below.
 */
const ok = (onPress?: Handler): DialogButton => ({ text: strings.buttons.ok, onPress });
const retry = (onPress: Handler): DialogButton => ({ text: strings.buttons.retry, onPress });
const cancel = (onPress?: Handler): DialogButton => ({
  text: strings.buttons.cancel,
  style: 'cancel',
  onPress,
});

/**
 * A text 'Failed' with the code 'E7' becomes 'Failed ( E7 )'.
 */
const withCode = (text: string, code: unknown) => `${text} ( ${code} )`;

/** Says something; its one button closes it. */
const notice = (texts: Texts) => ({
  // No buttons are passed, so AlertManager adds its default OK. The caller isn't told when the
  // user closes the notice, nor when it was dropped because another alert was open.
  show: () => AlertManager.showAlert(...texts()),
});

const retryDialog = (texts: Texts) => ({
  // Retry is the only button, so a flow that needs a way out must offer it elsewhere. If the alert
  // is dropped, onRetry is not called.
  show(onRetry: Handler) {
    const [title, message] = texts();
    AlertManager.showAlert(title, message, [retry(onRetry)]);
  },
});

/** The flow goes on however the user closes it. */
const successDialog = (texts: Texts) => ({
  show(onOk: Handler) {
    const [title, message] = texts();
    // The same handler serves the button and the dismissal; without the second, a tap outside
    // could leave the flow standing at the finished calibration.
    AlertManager.showAlert(title, message, [ok(onOk)], { onDismiss: onOk });
  },
});

const deleteDialog = (message: () => string) => ({
  // The user has to choose a button, since the dialog can't be dismissed otherwise. Cancel has no
  // handler: handleDelete runs only after the confirming button, and the caller learns nothing of
  // a refusal.
  show({ handleDelete }: { handleDelete: Handler }) {
    AlertManager.showAlert(
      strings.common.generic_confirmation_header,
      message(),
      [{ text: strings.buttons.confirm_delete, onPress: handleDelete }, cancel()],
      { cancelable: false },
    );
  },
});

/** The dialogs that several screens share. */
export const Alerts = {
  AlertManager,

  GeneralError: notice(() => [strings.errors.general_error_title, strings.errors.general_error_text]),

  SearchFailed: {
    show(error: unknown, onRetry: Handler) {
      // Title and text depend on the error, so different failures of a search can be told apart.
      // Cancel merely closes the dialog and leaves the search as it is.
      const { title, text } = requestFailureWords(error);
      AlertManager.showAlert(title, text, [cancel(), retry(onRetry)]);
    },
  },

  PictureUnusable: notice(() => [
    strings.errors.picture_unusable_title,
    strings.errors.picture_unusable_text,
  ]),
  /** For what the user would miss later. */
  NotSaved: notice(() => [strings.errors.not_saved_title, strings.errors.not_saved_text]),
  /** Comes in the middle of a start, among other dialogs. */
  SavedDataDamaged: {
    show: () =>
      AlertManager.showAlertInTurn(
        strings.errors.saved_data_damaged_title,
        strings.errors.saved_data_damaged_text,
      ),
  },

  /** The measurements of so many products, whose library was taken away meanwhile. */
  MeasurementsRefused: {
    show: (count: number) =>
      AlertManager.showAlertInTurn(strings.common.warning, helpers.measurementsRefused(count)),
  },

  InternetConnectionRequiredAlert: {
    show(onRetry: Handler, onCancel?: Handler) {
      // Cancel appears only if the caller can handle it. With onRetry alone the user sees a single
      // button.
      AlertManager.showAlert(strings.errors.no_network_title, strings.errors.no_network_text, [
        retry(onRetry),
        ...(onCancel ? [{ text: strings.buttons.cancel, onPress: onCancel }] : []),
      ]);
    },
  },

  /** Tells only of a session that another phone has taken over. `onDone` leads to the login in any case. */
  InvalidSession: {
    show(onDone: (contactSupport?: true) => void, reason?: string) {
      // Any other reason, or none, calls onDone at once and shows nothing, so callers must be
      // ready for it to run before show returns.
      if (reason !== 'session_replaced') {
        onDone();
        return;
      }
      // Waits behind an open alert, for at most the minute that alert can block. Both buttons and
      // the dismissal end in onDone, since without it the user would stay on a screen whose
      // session is gone. Only the support button passes true; the others call it without an
      // argument.
      AlertManager.showAlertInTurn(
        strings.user_profile.session_replaced_title,
        strings.user_profile.session_replaced_message,
        [{ text: strings.buttons.contact_support, onPress: () => onDone(true) }, ok(() => onDone())],
        // Android closes it when another dialog comes.
        { cancelable: false, onDismiss: () => onDone() },
      );
    },
  },

  ConfirmDeleteDialog: deleteDialog(() => strings.common.delete_selected_items_confirm),
  ConfirmDeleteSingle: deleteDialog(() => strings.common.delete_single_item_confirm),

  UnsavedChangesDialog: {
    show(onSave: Handler, onDiscard: Handler) {
      // Cancel calls neither handler: the changes stay unsaved and the user stays where they are.
      // A caller that leaves the screen must do so in onSave and onDiscard.
      AlertManager.showAlert(strings.common.unsaved_changes, strings.common.unsaved_changes_desc, [
        { text: strings.common.discard_changes, style: 'destructive', onPress: onDiscard },
        cancel(),
        { text: strings.buttons.save, onPress: onSave },
      ]);
    },
  },

  /** English in every language. */
  JobShareWithNotCurrentUserDialog: (email: string) => ({
    // The address is bound when the dialog object is made, not when it is shown. Signing out is
    // the only choice with an effect; the other button just closes the dialog and keeps the
    // present account.
    show() {
      AlertManager.showAlert(
        'Sharing Error',
        `The link that has been used to open this app was intended to be used with the account email of ${email}.`,
        [
          { text: 'Signout', onPress: () => void appEnvironment().signOut() },
          { text: strings.common.continue },
        ],
      );
    },
  }),

  CompareModelMismatch: notice(() => [
    strings.errors.general_error_title,
    strings.inspection.device_model_mismatch_explanation,
  ]),
  DeviceIncompatibleWithPackage: notice(() => [
    strings.errors.device_incompatible_with_package_title,
    strings.errors.device_incompatible_with_package_text,
  ]),
  LowBattery: {
    // Goes to the help screen directly, so an open alert neither delays nor drops it.
    show: () => appEnvironment().navigate({ routeName: 'BatteryChargingHelp' }),
  },

  IOSBluetoothNotAuthorized: {
    /** Earlier Android versions ask for the location in place of Bluetooth, and the dialog says why. */
    show(location?: { title: string; message: string }) {
      const { bluetooth_not_authorized_title, bluetooth_not_authorized_text, open_app_settings } =
        strings.errors;
      // Title and message fall back separately to the Bluetooth texts when no location texts are
      // given. The buttons are the same in both cases, as either permission is granted in the
      // app's settings.
      AlertManager.showAlert(
        location?.title ?? bluetooth_not_authorized_title,
        location?.message ?? bluetooth_not_authorized_text,
        [
          { text: open_app_settings, onPress: () => void links.open('app-settings://') },
          { text: strings.buttons.dismiss },
        ],
      );
    },
  },
  IOSBluetoothPoweredOff: {
    show() {
      AlertManager.showAlert(
        strings.errors.bluetooth_powered_off_title,
        strings.errors.bluetooth_powered_off_text,
        [{ text: strings.buttons.dismiss }],
      );
    },
  },
  /** English in every language. */
  BluetoothLeScannerError: {
    show(androidErrorCode: number | undefined, onOk: Handler) {
      // Code 2 gives '(2):' in the first line, while undefined and 0 both leave the brackets
      // empty. That line ends with its own line break, so the join puts a blank line between it
      // and the steps.
      AlertManager.showAlert(
        strings.errors.connection_failure_title,
        [
          `Your Bluetooth adapter is in an unknown state (${androidErrorCode || ''}):\n`,
          '\t1. Restart location services. ',
          '\t2. Restart Bluetooth. ',
          '\t3. Toggle airplane mode. ',
          'If the problem persists, please contact customer service.',
        ].join('\n'),
        [ok(onOk)],
      );
    },
  },
  /** Comes even over another alert. */
  BluetoothConnectionError: {
    show(onRetry?: Handler) {
      // Calls the dialogs directly, so AlertManager doesn't know of this one: it appears while
      // another alert blocks, and it doesn't block later ones itself. OK replaces Retry when there
      // is nothing to repeat.
      dialogs.alert(strings.errors.connection_failure_title, strings.errors.connection_failure_text, [
        onRetry ? retry(onRetry) : ok(),
      ]);
    },
  },
  GeneralDeviceConnectionError: {
    show(code: string, onRetry?: Handler, onOk?: Handler) {
      // OK is there in any case and stays last; Retry comes before it only if the caller can
      // repeat the connection.
      AlertManager.showAlert(
        strings.errors.connection_failure_title,
        withCode(strings.errors.general_connection_failure_text, code),
        [...(onRetry ? [retry(onRetry)] : []), ok(onOk)],
      );
    },
  },
  ColorScannerError: {
    show(code: string) {
      AlertManager.showAlert(
        strings.errors.color_scanner_error_title,
        withCode(strings.errors.color_scanner_error_text, code),
      );
    },
  },

  BrantixCalibrationRequired: {
    show() {
      // Runs only when the user picks calibration. The other button closes the reminder and
      // schedules nothing here, so the next reminder is up to the caller.
      const calibrate = () =>
        appEnvironment().navigate({ routeName: 'CalibrationScreen', params: { autoClose: true } });
      AlertManager.showAlert(
        strings.color_sensor.brantix_calibration_nag_message_title,
        strings.color_sensor.brantix_calibration_nag_message,
        [
          { text: strings.color_sensor.calibrate_device_short, onPress: calibrate },
          { text: strings.buttons.remind_me_later },
        ],
      );
    },
  },
  ColorZephor1CalibrationRequired: {
    show(onRetry: Handler, onCancel: Handler) {
      // Asking for support also gives up the calibration: onCancel runs first, so the caller has
      // ended its flow before the support screen opens.
      const contactSupport = () => {
        onCancel();
        appEnvironment().navigate({ routeName: 'RootContactSupport' });
      };
      // Each of the three buttons reports back, so a calibration that waits for an answer gets
      // either onRetry or onCancel from a press.
      AlertManager.showAlert(
        strings.errors.calibration_error_title,
        strings.errors.color_zephor_calibration_error_text,
        [
          retry(onRetry),
          { text: strings.buttons.contact_support, onPress: contactSupport },
          cancel(onCancel),
        ],
      );
    },
  },
  BrantixCalibrationError: notice(() => [
    strings.errors.calibration_error_title,
    strings.errors.brantix_calibration_error_text,
  ]),
  ZephorCalibrationError: notice(() => [
    strings.errors.calibration_error_title,
    strings.errors.color_zephor_calibration_error_text,
  ]),
  CalibrateWithShutterFail: notice(() => [
    strings.errors.calibration_error_title,
    strings.color_sensor.calibrate_device_with_shutter_fail_desc,
  ]),
  WhiteTileScanError: retryDialog(() => [
    strings.errors.calibration_error_title,
    strings.color_sensor.white_tile_cal_failure_text,
  ]),
  ScanValidateGreenError: retryDialog(() => [
    strings.errors.calibration_error_title,
    strings.color_sensor.green_tile_cal_failure_text,
  ]),
  ScanValidateBlueError: retryDialog(() => [
    strings.errors.calibration_error_title,
    strings.color_sensor.blue_tile_cal_failure_text,
  ]),
  CalSuccessAlert: successDialog(() => [
    strings.color_sensor.calibration_success_dialog_title,
    strings.color_sensor.device_ready,
  ]),
  BX3CalSuccessAlert: successDialog(() => [strings.color_sensor.calibration_success_dialog_title]),
};

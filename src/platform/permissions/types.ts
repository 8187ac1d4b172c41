export interface Rationale {
  title: string;
  message: string;
  buttonPositive: string;
}

/** What the phone never asks for again, only the app's page in the system settings can grant. */
type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

export interface Permissions {
  /** Asks for an Android permission by its full name. */
  request(name: string, rationale?: Rationale): Promise<PermissionAnswer>;
  isGranted(name: string): Promise<boolean>;
}

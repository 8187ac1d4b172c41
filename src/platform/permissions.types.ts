export interface Rationale {
  title: string;
  message: string;
  buttonPositive: string;
}

export interface Permissions {
  /** Asks for an Android permission by its full name; answers whether it is granted. */
  request(name: string, rationale?: Rationale): Promise<boolean>;
  isGranted(name: string): Promise<boolean>;
}

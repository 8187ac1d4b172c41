/** What the app's own dialogs in this layer ask of the layers above. Start-up hands it in before the first of them. */
export interface PlatformEnvironment {
  /** Each text is read when it is shown, in the user's language. */
  strings: {
    readonly buttons: { readonly cancel: string; readonly close: string; readonly copy_link: string };
    readonly palettes: { readonly camera: string; readonly photos: string };
  };
}

let provided: PlatformEnvironment | undefined;

export const providePlatformEnvironment = (environment: PlatformEnvironment): void => {
  provided = environment;
};

export function platformEnvironment(): PlatformEnvironment {
  if (!provided) throw new Error('providePlatformEnvironment must run before a dialog is shown.');
  return provided;
}

import type { PaletteItem } from '@/datastore/records/PaletteItem';
import { navigationService } from './navigationService';

let colorToSave: PaletteItem | undefined;

/**
 * Leads to the sign-in. A guest stays signed in until it has succeeded, and can go back. A color that wanted an account
 * to be saved goes along.
 */
export function openSignIn(color?: PaletteItem): void {
  colorToSave = color;
  navigationService.navigate({ routeName: 'LoginStack' });
}

export function takeColorToSave(): PaletteItem | undefined {
  const color = colorToSave;
  colorToSave = undefined;
  return color;
}

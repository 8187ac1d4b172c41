import { hasWorkbench } from '../bench/hasWorkbench';
import { host } from '../host';
import { createColorimeter } from '../simulator/Colorimeter';
import { appInfo } from './appInfo';
import { devicePolicy } from './devicePolicy';
import { hostModule } from './hostModule';
import { intentLauncher } from './intentLauncher';
import { legacyRealmMigration } from './legacyRealmMigration';
import { observed } from './observed';
import type { QuilletColor } from './QuilletColor.types';
import type { NativeModules } from './types';
import { zipArchive } from './zipArchive';

const made: { [Name in keyof NativeModules]?: NativeModules[Name] } = {};

/** The host's own module when it has one, else ours; made at its first use. */
function moduleOf<Name extends keyof NativeModules>(
  name: Name,
  create: () => NonNullable<NativeModules[Name]>,
): NonNullable<NativeModules[Name]> {
  made[name] ??= observed(name, hostModule<NonNullable<NativeModules[Name]>>(name) ?? create());
  return made[name] as NonNullable<NativeModules[Name]>;
}

/** A simulated instrument needs none of a real phone. Beside a workbench the phone is simulated, too. */
export const needsBluetoothPermissions = (): boolean => hasWorkbench || !!hostModule('Colorimeter');

let createQuilletColor: (() => QuilletColor) | undefined;

/** The colour library belongs to the search; start-up hands it in. */
export const provideQuilletColor = (create: () => QuilletColor): void => {
  createQuilletColor = create;
};

/** The modules that the host or the instrument's maker supplies, under the names they have there. */
export const nativeModules: NativeModules = {
  get Colorimeter() {
    return moduleOf('Colorimeter', createColorimeter);
  },
  get QuilletColor() {
    return moduleOf('QuilletColor', () => {
      if (!createQuilletColor)
        throw new Error('provideQuilletColor must run before the colour library is used');
      return createQuilletColor();
    });
  },
  get AppInfo() {
    return moduleOf('AppInfo', () => appInfo);
  },
  get QIZipArchive() {
    return moduleOf('QIZipArchive', () => zipArchive);
  },
  get DevicePolicy() {
    return host.os === 'android' ? moduleOf('DevicePolicy', () => devicePolicy) : undefined;
  },
  get IntentLauncher() {
    return host.os === 'android' ? moduleOf('IntentLauncher', () => intentLauncher) : undefined;
  },
  get LegacyRealmMigration() {
    return host.os === 'ios' ? moduleOf('LegacyRealmMigration', () => legacyRealmMigration) : undefined;
  },
};

import type { CmykSettings } from './cmyk/CmykSettings';

/**
 * What the colour records ask of the app above them. Start-up hands in the app's own objects before the first
 * record is made; their members are read anew at each use.
 */
export interface ColorEnvironment {
  host: { readonly appVersion: string };
  config: { readonly platform_id: string };
  currentUser: {
    readonly isAnonymous: boolean;
    readonly is_developer: boolean;
    readonly active_subscription?: { readonly brand_id?: string | null } | null;
  };
  /** The running edition. */
  theme: {
    readonly name: string;
    readonly colors: { readonly primary: { readonly content: string } };
    readonly options: { readonly productDetails?: { readonly disableGeneralCrossReferencing?: boolean } };
  };
  strings: {
    readonly color_sensor: { readonly color_scan_title: string };
    readonly pelmont: {
      readonly color_name_label: string;
      readonly customer_name_label: string;
      readonly job_label: string;
      readonly project_label: string;
      readonly substrate_label: string;
    };
  };
  settings: Pick<CmykSettings, 'getCmykProfile' | 'setCmykProfile'>;
  quilletColor: { recompute(scan: { serial: string; raw_colors: number[] }): Promise<unknown> };
}

let provided: ColorEnvironment | undefined;

export const provideColorEnvironment = (environment: ColorEnvironment): void => {
  provided = environment;
};

export function colorEnvironment(): ColorEnvironment {
  if (!provided) throw new Error('provideColorEnvironment must run before colour records are used.');
  return provided;
}

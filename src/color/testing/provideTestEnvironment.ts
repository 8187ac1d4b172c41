import { type ColorEnvironment, provideColorEnvironment } from '../environment';

/** Stands in for start-up in tests that make colour records; `changes` replaces whole members. */
export const provideTestEnvironment = (changes: Partial<ColorEnvironment> = {}): void =>
  provideColorEnvironment({
    host: { appVersion: '5.12.0-beta.3' },
    config: { platform_id: 'test-platform' },
    currentUser: { isAnonymous: false, is_developer: false, active_subscription: { brand_id: 'test-brand' } },
    theme: { name: 'quillet', colors: { primary: { content: '#123456' } }, options: {} },
    strings: {
      color_sensor: { color_scan_title: 'Gescannte Farbe' },
      pelmont: {
        color_name_label: 'Color Name',
        customer_name_label: 'Customer Name',
        job_label: 'Job',
        project_label: 'Project',
        substrate_label: 'Substrate',
      },
    },
    settings: { getCmykProfile: async () => null, setCmykProfile: async () => {} },
    quilletColor: { recompute: () => Promise.reject(new Error('No colour library in this test.')) },
    ...changes,
  });

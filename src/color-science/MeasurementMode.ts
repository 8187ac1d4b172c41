/** The measuring geometry in which the app evaluates colours. */
export enum MeasurementMode {
  M0 = '45/0 M0',
  M1 = '45/0 M1',
  M2 = '45/0 M2',
  M3 = '45/0 M3',
  SCI = 'SCI',
  SCE = 'SCE',
  KM_2 = 'KM-2',
}

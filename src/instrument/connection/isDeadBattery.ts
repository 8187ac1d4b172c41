/** 0 volts mean that the instrument has not told them. */
export const isDeadBattery = (volts: number, percent: number): boolean => volts > 0 && percent <= 0;

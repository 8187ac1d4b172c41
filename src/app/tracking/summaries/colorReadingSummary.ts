/*
 * Describes a reading by its colour under D65 and ten degrees, texts first and numbers second;
 * missing gloss becomes 0.
 */
import type { ColorReading } from '@/color/ColorReading';
import type { Summary } from '../trackedRecords';

export function colorReadingSummary(reading: ColorReading): Summary {
  const lab = reading.labColor('D65', 'TEN_DEGREE');
  return [
    { hex: lab.hex(), firmwareVersion: reading.firmware_version ?? '' },
    { gloss: reading.gloss?.gloss ?? 0, D65LabL: lab.L, D65LabA: lab.a, D65LabB: lab.b },
  ];
}

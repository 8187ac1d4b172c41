import { ColorReading } from '@/color/ColorReading';

/** A grey that a Brantix 3 has measured, in SCI. Gloss is a fraction. */
export const greyScan = (reflectance: number, gloss?: number): ColorReading =>
  ColorReading.fromJSON({
    model: '17.0',
    batch: 'bx1-2',
    serial: 'test',
    start: 400,
    step: 10,
    curve: Array(31).fill(reflectance),
    gloss: gloss === undefined ? undefined : { gloss },
  });

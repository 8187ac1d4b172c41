import { asFlag, asText, asTime } from '../server/input';
import { ServiceError } from '../server/ServiceError';

interface SearchField {
  column: string;
  /** Brings a value of a query into the form of the column. */
  toValue(value: unknown): string | number;
}

const toFlag = (value: unknown) => (value === 1 || value === 0 ? value : Number(asFlag(value)));

const text = (column: string): SearchField => ({ column, toValue: asText });
const time = (column: string): SearchField => ({ column, toValue: asTime });
const flag = (column: string): SearchField => ({ column, toValue: toFlag });

/** In small letters: the app asks for "sensevalues", the records hold "senseValues". */
const fields: Record<string, SearchField> = {
  _id: text('id'),
  uuid: text('id'),
  createdat: time('created_at'),
  updatedat: time('updated_at'),
  locallycreatedat: time('locally_created_at'),
  isdeleted: flag('is_deleted'),
  paletteid: text('folder_id'),
  jobuuid: text('job_id'),
  jobrunuuid: text('run_id'),
  sensevalues: flag('has_sense_values'),
};

export function findField(name: string): SearchField {
  const key = name.toLowerCase();
  if (!Object.hasOwn(fields, key)) throw new ServiceError('qi-bad-request');
  return fields[key];
}

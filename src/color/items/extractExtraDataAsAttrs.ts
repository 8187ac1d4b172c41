import { toRecord } from '@/lib/json';
import { colorEnvironment } from '../environment';
import type { FilterDescriptor } from '../FilterDescriptor';

export const attr = (key: string, value: unknown): FilterDescriptor => ({
  k: key,
  v: String(value),
  kt: key,
  vt: String(value),
});

/** The name and job details that the user gave a saved item, as rows of an attribute table. */
export function extractExtraDataAsAttrs(item: unknown): FilterDescriptor[] {
  const { itemName, extra_data } = toRecord(item);
  const { client_name, job_name, project_name, substrate } = toRecord(extra_data);
  const labels = colorEnvironment().strings.pelmont;
  const rows: [string, unknown][] = [
    [labels.color_name_label, itemName],
    [labels.customer_name_label, client_name],
    [labels.job_label, job_name],
    [labels.project_label, project_name],
    [labels.substrate_label, substrate],
  ];
  return rows.filter(([, value]) => value).map(([label, value]) => attr(label, value));
}

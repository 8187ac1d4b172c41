/** Names that a deployment decides; they stand as placeholders in the texts but are passed by no caller. */
export const deploymentNames = {
  portal_address: 'cloud.quillet.example',
  customer_service_address: 'service@quillet.example',
  third_paint_line: 'Ostrelle',
};

export type TextValue = string | number;

export type Placeholder<Text extends string> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Exclude<Name, keyof typeof deploymentNames> | Placeholder<Rest>
  : never;

const pattern = /\{\{(\w+)\}\}/g;

export const takesValues = (text: string): boolean =>
  [...text.matchAll(pattern)].some(([, name]) => !(name in deploymentNames));

export function fillPlaceholders(text: string, values: Readonly<Record<string, TextValue>>): string {
  if (!text.includes('{{')) return text;
  const all: Record<string, TextValue | undefined> = { ...deploymentNames, ...values };
  return text.replace(pattern, (_, name) => String(all[name] ?? ''));
}

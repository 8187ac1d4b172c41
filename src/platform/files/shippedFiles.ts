const shippedFiles: Record<string, number | undefined> = {
  'CoatedGRACoL2006.icc': require('../../../assets/icc_profiles/CoatedGRACoL2006.icc'),
};

/** The bundler's number of a file that ships with the app. */
export function shippedFile(id: string): number {
  const file = shippedFiles[id];
  if (file === undefined) throw new Error(`No file "${id}" ships with the app`);
  return file;
}

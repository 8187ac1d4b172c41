import { type Context, runInContext } from 'node:vm';

/** What some module of the running app exports under a name. Builds for people have no other way in. */
export const findAppExports = (code: string, hermes: Context) => (name: string) => {
  const itsModule = new RegExp(`exports(, "|\\.)${name}\\b[^]*?\\n},(\\d+),\\[`);
  const id = itsModule.exec(code)?.[2];
  if (!id) throw new Error(`No module of the app exports "${name}"`);
  return runInContext(`__r(${id})`, hermes)[name];
};

export type AppExports = ReturnType<typeof findAppExports>;

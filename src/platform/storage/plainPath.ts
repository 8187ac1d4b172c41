/** One local file is written in four ways: a path, and the path behind "file://", "private://" or "/private". */
export const plainPath = (address: string): string =>
  address
    .replace(/^file:\/\//, '')
    .replace(/^private:\/\//, '')
    .replace(/^\/private(?=\/)/, '');

export const parentFolder = (path: string): string => path.slice(0, path.lastIndexOf('/'));

export const joinPath = (folder: string, name: string): string => `${folder.replace(/\/$/, '')}/${name}`;

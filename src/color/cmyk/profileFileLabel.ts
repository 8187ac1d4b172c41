/** The name of a profile that no list knows: its id without folders and ".icc". */
export const profileFileLabel = (profileId: string): string =>
  profileId.replace(/^.*[/\\]/, '').replace(/\.icc$/i, '');

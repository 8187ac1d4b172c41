import settings from '../../../services/settings.development.json';

/** The address of a picture that `drawPictures` draws. */
export const pictureUrl = (name: string) => `${settings.publicURL}/files/library/${name}`;

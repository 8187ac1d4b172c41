import settings from '../../../services/settings.development.json';

/** "no-answer.jpg" is never answered and "missing.jpg" doesn't exist; the others lie in the pictures folder. */
export const pictureUrl = (name: string) => `${settings.publicURL}/files/library/${name}`;

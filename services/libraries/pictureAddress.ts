import development from '../settings.development.json';
import type { ServiceSet } from '../store/ServiceSet';

/** How the sample libraries begin the addresses of their pictures. */
export const sampleAddress = `${development.publicURL}/files/`;

/** How they begin where this server really is. */
export const localAddress = ({ publicUrl }: ServiceSet) => `${publicUrl}/files/`;

import { pictureUrl } from './pictureUrl';

/** The colours of the drawn rooms. */
export const rooms = [
  { wall: '#c9b79c', floor: '#8a6a4f', sofa: '#4f6d7a', lamp: '#e8c46a' },
  { wall: '#9fb8ad', floor: '#b08968', sofa: '#e0ddcf', lamp: '#c8553d' },
  { wall: '#d8a48f', floor: '#6b4f3f', sofa: '#344e5c', lamp: '#f2e8cf' },
  { wall: '#7d8ca3', floor: '#c2a383', sofa: '#d9594c', lamp: '#f4d58d' },
  { wall: '#e4d8c4', floor: '#94795d', sofa: '#6a8d73', lamp: '#3d405b' },
  { wall: '#b5838d', floor: '#a98467', sofa: '#f0ead2', lamp: '#6d6875' },
];

/** The picture of a room by its place in the list. */
export const roomPicture = (index: number) => ({ kind: 'main', url: pictureUrl(`room-${index + 1}.jpg`) });

/*
 * Makes inspirations by cycling through rooms, moods and drawn pictures while the colours come
 * from `sampleColors`. The uuid is derived from the code, so a new code scheme changes the
 * identity of each entry.
 */
import type { LibraryProduct } from '../LibraryProduct';
import { rooms as drawnRooms, roomPicture } from './rooms';
import { sampleColors } from './sampleColors';
import { uuidOf } from './sampleProduct';

const rooms = ['Living Room', 'Kitchen', 'Bedroom', 'Bathroom', 'Hall'];
const spaces = ['Calm', 'Bright', 'Warm'];

/** Rooms with the colours that they are painted in. */
export const inspirations = (count: number): LibraryProduct[] =>
  sampleColors(count).map(({ name, hex }, index) => {
    const room = rooms[index % rooms.length];
    // Moves on after each full round of rooms: index 7 is a Bright Bedroom, and index 15 starts
    // again with Calm.
    const space = spaces[Math.floor(index / rooms.length) % spaces.length];
    const code = `IN ${100 + index}`;
    return {
      uuid: uuidOf(`inspiration/${code}`),
      attributes: { name: `${space} ${room} in ${name}`, code, category: 'Inspirations' },
      filters: { category: 'Inspirations', inspirations_room: room, inspirations_space: space },
      colors: [{ hex }],
      images: [roomPicture(index % drawnRooms.length)],
      isInspiration: true,
    };
  });

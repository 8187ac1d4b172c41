/*
 * Produces the pictures of the instruments in three styles: a shaded photo, the instrument on its
 * calibration plate, and thick lines for tinting. `photo`, `onTile` and `lines` place an
 * instrument in a common frame of 260 by 300, using its width and height, and leave the drawing
 * itself to `drawInstrument` or `outlineInstrument`. A few composed pictures, such as the group
 * and the finger, are written out by hand. The table at the end names the file for each result.
 */
import type { Drawing, Drawings } from './Drawing';
import { drawInstrument, outlineInstrument } from './drawInstrument';
import { heightOf, type Instrument, widthOf } from './Instrument';
import { instruments } from './instruments';
import { at, ellipse } from './light';

const frame = { width: 260, height: 300 };

/** As large as the frame allows, shadow included. */
function photo(instrument: Instrument): Drawing {
  // The tighter limit wins: an instrument 100 wide and 200 high could grow by 2 in width but only
  // by 1.18 in height, so it gets 1.18. At the full width of 200 the shadow, 1.28 times as wide,
  // takes 256 of the frame's 260.
  const scale = Math.min(200 / widthOf(instrument), 236 / heightOf(instrument));
  // Centers the body on the frame's middle. The drawing's origin is its top, so half the scaled
  // height is taken off: 236 high starts at 32.
  const top = 150 - (heightOf(instrument) * scale) / 2;
  return { ...frame, svg: at(130, top, drawInstrument(instrument), scale), pixelsPerUnit: 2 };
}

/** On the plate that it is calibrated with. */
function onTile(instrument: Instrument): Drawing {
  // The plate is itself an instrument with one flat band. Its ring has the color of the band, so
  // the button hardly shows.
  const plate: Instrument = {
    bands: [{ height: 18, radii: [120, 124], color: '#eef1f4' }],
    light: '#eef1f4',
    button: '#fff',
  };
  // Fixed, unlike in `photo`, so that instrument and plate keep their true proportions to each
  // other.
  const scale = 0.78;
  // The plate is painted first and the instrument over it. Its foot has to land on the plate's top
  // at 244, so a height of 100 puts its own top at 244 - 78 = 166.
  return {
    ...frame,
    svg:
      at(130, 244, drawInstrument(plate), scale) +
      at(130, 244 - heightOf(instrument) * scale, drawInstrument(instrument), scale),
    pixelsPerUnit: 2,
  };
}

/** For the screens to tint, mostly as small as an icon. */
function lines(instrument: Instrument, mark = ''): Drawing {
  // The stroke of 14 looks heavy at this size but stays visible when the picture shrinks to an
  // icon. `mark` shares the outline's origin, the middle of the top. Trimming removes the clear
  // margin that the common frame leaves around a slim instrument.
  return {
    ...frame,
    svg: at(130, 150 - heightOf(instrument) / 2, outlineInstrument(instrument, 14) + mark),
    isTrimmed: true,
    pixelsPerUnit: 1,
  };
}

/**
 * Has no fill of its own, so it is black like the lines. It spans 58 to 108 below the top's
 * middle.
 */
const dropMark = '<path d="M0 58c12 15 18 23 18 32a18 18 0 0 1-36 0c0-9 6-17 18-32z"/>';

/**
 * Later ones cover earlier ones, so the instrument placed lowest comes last and stands in front.
 */
const group =
  at(75, 60, drawInstrument(instruments.colorZephor3), 0.7) +
  at(185, 95, drawInstrument(instruments.colorZephor), 0.7) +
  at(130, 165, drawInstrument(instruments.brantix1), 0.6);

/**
 * Begins at -10, above the frame, so the upper edge cuts the finger off and it seems to reach in
 * from outside. The tip ends at 169, with clear space below.
 */
const finger = `<defs><linearGradient id="skin"><stop offset="0" stop-color="#b97d5b"/><stop offset=".3" stop-color="#efbf9c"/><stop offset=".62" stop-color="#e6b08b"/><stop offset="1" stop-color="#b67a58"/></linearGradient></defs>
  <path d="M4-10h46c-1 26-3 40-4 58-1 12 2 20 2 30 0 12-3 24-3 42 0 28-5 49-18 49S9 148 9 120C9 102 6 90 6 78c0-10 3-18 2-30C7 30 5 16 4-10z" fill="url(#skin)"/>
  <path d="M17 137c0-10 4-14 10-14s10 4 10 14c0 13-3 23-10 23s-10-10-10-23z" fill="#f7d5c3"/>
  <path d="M18 149c2 7 5 11 9 11s7-4 9-11c-5 4-13 4-18 0z" fill="#fff6ef"/><path d="M21 129c1-3 3-4 6-4" stroke="#fff" stroke-opacity=".8" stroke-width="1.6" fill="none" stroke-linecap="round"/>
  <path d="M14 74c8 5 18 5 26 0M13 81c9 4 19 4 28 0M15 67c7 3 17 3 24 0" stroke="#a96d4b" stroke-opacity=".6" stroke-width="1.2" fill="none" stroke-linecap="round"/>`;

/**
 * The disc is filled twice, with the color and then with the shared `top` gradient, which has to
 * be defined around it.
 */
const bluetooth = `<circle cx="60" cy="60" r="54" fill="#3d7db7"/><circle cx="60" cy="60" r="54" fill="url(#top)"/>
  <path d="M42 43l36 34-18 17V26l18 17-36 34" fill="none" stroke="#fff" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"/>`;

/**
 * Some drawings are stored under several names, such as the lines of `brantix1`, so a change to
 * that instrument reaches all of them. In `connection/buttons` the strong tilt of 0.55 opens up
 * the view of the top, and the dashed ellipse shares the instrument's origin at 130, 120; moving
 * one means moving the other. The finger and the Bluetooth sign have frames of their own and do
 * not follow the common one.
 */
export const instrumentPictures: Drawings = {
  'devices/color_zephor': lines(instruments.colorZephor),
  'devices/cz1v2': lines(instruments.colorZephor1v2, dropMark),
  'devices/vandrel_match_pro_line': lines(instruments.vandrelMatchPro),
  'devices/tolvane_line': lines(instruments.tolvane, dropMark),
  'connection/color_zephor_2': lines(instruments.colorZephor2),
  'connection/zephor-line-basic': lines(instruments.colorZephor),
  'connection/brantix-line-basic': lines(instruments.brantix1),
  'icons/brantixline': lines(instruments.brantix1),

  'devices/color_zephor_menu_icon': photo(instruments.colorZephor),
  'devices/color_zephor_pro': photo(instruments.colorZephorPro),
  'devices/color_zephor_pro_dark': photo(instruments.colorZephorProLight),
  'devices/color_zephor_pro_calibrate.dark': onTile(instruments.colorZephorProLight),
  'devices/color_zephor_3': photo(instruments.colorZephor3),
  'devices/brantix_3': photo(instruments.brantix3),
  'devices/brantix_2_dark': photo(instruments.brantix2),
  'devices/brantix_1_calibration.dark': onTile(instruments.brantix1),
  'devices/vandrel_match': photo(instruments.vandrelMatch),
  'devices/vandrel_match_pro': photo(instruments.vandrelMatchPro),
  'devices/tolvane_device': photo(instruments.tolvane),
  'connection/brantix_1': photo(instruments.brantix1),
  'connection/devices': { ...frame, svg: group, pixelsPerUnit: 2 },
  'connection/buttons': {
    ...frame,
    svg:
      at(130, 120, drawInstrument(instruments.colorZephor3, { tilt: 0.55 }), 1.25) +
      ellipse(130, 120, 62, 36, 'fill="none" stroke="#51abe7" stroke-width="3" stroke-dasharray="7 6"'),
    pixelsPerUnit: 2,
  },
  'connection/finger': { width: 54, height: 220, svg: finger },
  'connection/bluetooth': { width: 120, height: 120, svg: bluetooth },
};

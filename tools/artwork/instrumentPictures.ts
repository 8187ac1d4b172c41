import type { Drawing, Drawings } from './Drawing';
import { drawInstrument, outlineInstrument } from './drawInstrument';
import { heightOf, type Instrument, widthOf } from './Instrument';
import { instruments } from './instruments';
import { at, ellipse } from './light';

const frame = { width: 260, height: 300 };

/** As large as the frame allows, shadow included. */
function photo(instrument: Instrument): Drawing {
  const scale = Math.min(200 / widthOf(instrument), 236 / heightOf(instrument));
  const top = 150 - (heightOf(instrument) * scale) / 2;
  return { ...frame, svg: at(130, top, drawInstrument(instrument), scale), pixelsPerUnit: 2 };
}

/** On the plate that it is calibrated with. */
function onTile(instrument: Instrument): Drawing {
  const plate: Instrument = {
    bands: [{ height: 18, radii: [120, 124], color: '#eef1f4' }],
    light: '#eef1f4',
    button: '#fff',
  };
  const scale = 0.78;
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
  return {
    ...frame,
    svg: at(130, 150 - heightOf(instrument) / 2, outlineInstrument(instrument, 14) + mark),
    isTrimmed: true,
    pixelsPerUnit: 1,
  };
}

const dropMark = '<path d="M0 58c12 15 18 23 18 32a18 18 0 0 1-36 0c0-9 6-17 18-32z"/>';

const group =
  at(75, 60, drawInstrument(instruments.colorZephor3), 0.7) +
  at(185, 95, drawInstrument(instruments.colorZephor), 0.7) +
  at(130, 165, drawInstrument(instruments.brantix1), 0.6);

const finger = `<defs><linearGradient id="skin"><stop offset="0" stop-color="#c98d68"/><stop offset=".35" stop-color="#f1c3a0"/><stop offset="1" stop-color="#cf9570"/></linearGradient></defs>
  <path d="M5-10h44l-3 150c0 18-8 29-19 29S8 158 8 140z" fill="url(#skin)"/>
  <path d="M15 134c0-10 5-14 12-14s12 4 12 14v11c0 10-5 17-12 17s-12-7-12-17z" fill="#fbe3d3" stroke="#d9a583" stroke-width="1"/>
  <path d="M12 84c9 4 21 4 30 0M13 91c9 3 19 3 28 0" stroke="#b97c58" stroke-width="1.3" fill="none" stroke-linecap="round"/>`;

const bluetooth = `<circle cx="60" cy="60" r="54" fill="#3d7db7"/><circle cx="60" cy="60" r="54" fill="url(#top)"/>
  <path d="M42 43l36 34-18 17V26l18 17-36 34" fill="none" stroke="#fff" stroke-width="7" stroke-linejoin="round" stroke-linecap="round"/>`;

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

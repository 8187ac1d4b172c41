/*
 * Renders a looping clip: each frame is drawn as SVG, turned into a PNG by sharp and piped into an
 * ffmpeg process. The drawing functions keep no state and depend on a time from 0 to 1, a share of
 * the loop. Within it three drops fall and tint the paint step by step, a check mark appears once
 * the color is reached, and the paint fades back to white so that the end meets the beginning.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import sharp from 'sharp';
import { at, ellipse, light } from './light';
import { can, colorCard } from './paint';
import { tinted } from './phone';

/**
 * Must stay even, since yuv420p stores color at half the width and height.
 */
const size = 420;
const framesPerSecond = 25;
const seconds = 5;

const target = '#5b9aa9';
/**
 * Needs one entry more than `drops`: the color before the first drop and the one after each.
 */
const stages = ['#f4f2ec', '#c3d6e2', '#86b8bd', target];
/**
 * Ordered by time and spaced so that one color has settled before the next drop lands. The first
 * lands at 0.18 and is mixed in by 0.26, the second lands at 0.36.
 */
const drops = [
  { at: 0.08, color: '#2f62a8' },
  { at: 0.26, color: '#2f8f6b' },
  { at: 0.44, color: '#39424d' },
];
/** Shares of the whole loop. */
const fall = 0.1;
const mixing = 0.08;
const matched = 0.66;
const refill = 0.92;

const surface = { x: 258, y: 206 };

/**
 * Clamped to 0 before the start and 1 after the end, so callers need no range checks.
 */
const progress = (time: number, from: number, length: number) =>
  Math.min(1, Math.max(0, (time - from) / length));
/**
 * Starts and ends gently: 0.25 becomes about 0.16, 0.5 stays, 0.75 becomes about 0.84.
 */
const ease = (share: number) => share * share * (3 - 2 * share);

/**
 * Both colors must be written as #rrggbb, since the channels are cut out by position.
 */
function mix(from: string, to: string, share: number): string {
  const channel = (color: string, index: number) =>
    Number.parseInt(color.slice(1 + index * 2, 3 + index * 2), 16);
  const mixed = [0, 1, 2].map((index) =>
    Math.round(channel(from, index) * (1 - share) + channel(to, index) * share),
  );
  return `rgb(${mixed.join(',')})`;
}

function paintColor(time: number): string {
  // Has to come first: all three drops have landed by then, and the count below would keep the
  // paint at the target.
  if (time >= refill) return mix(target, stages[0], ease(progress(time, refill, 1 - refill)));
  const stage = drops.filter((drop) => time >= drop.at + fall).length;
  if (stage === 0) return stages[0];
  // At 0.4 two drops have landed, so this blends `stages[1]` into `stages[2]`, with a progress of
  // (0.4 - 0.36) / 0.08 = 0.5.
  return mix(stages[stage - 1], stages[stage], ease(progress(time, drops[stage - 1].at + fall, mixing)));
}

function drawDrop(time: number, drop: (typeof drops)[number]): string {
  const fallen = progress(time, drop.at, fall);
  const spread = progress(time, drop.at + fall, mixing * 1.6);
  if (fallen > 0 && fallen < 1) {
    // Squaring the share speeds the drop up as it falls. It goes from -30, out of sight above the
    // picture, to 200, just over the surface at 206.
    const y = -30 + (surface.y + 24) * fallen * fallen;
    return at(
      surface.x,
      y,
      `<path d="M0-26c11 14 17 22 17 31a17 17 0 0 1-34 0c0-9 6-17 17-31z" fill="${drop.color}"/><path d="M-8 8a9 9 0 0 0 7 8" stroke="#fff" stroke-opacity=".6" stroke-width="3" fill="none" stroke-linecap="round"/>`,
    );
  }
  if (spread > 0 && spread < 1) {
    return ellipse(
      surface.x,
      surface.y,
      14 + 68 * spread,
      3.5 + 17 * spread,
      `fill="${drop.color}" fill-opacity="${0.7 * (1 - spread)}"`,
    );
  }
  return '';
}

function drawFrame(time: number): string {
  // Grows from 0.66 to 0.71 and shrinks from 0.92 to 0.97. The product is 0 outside that span,
  // where the mark is left out.
  const pop = ease(progress(time, matched, 0.05)) * (1 - ease(progress(time, refill, 0.05)));
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${light}
    <rect width="${size}" height="${size}" fill="#fff"/>
    ${at(44, 176, colorCard(target), 1.35, -6)}
    ${ellipse(surface.x, surface.y + 172, 128, 34, 'fill="url(#shadow)"')}
    ${at(surface.x, surface.y, can(paintColor(time), '#2f2f30'), 1.45)}
    ${drops.map((drop) => drawDrop(time, drop)).join('')}
    ${pop > 0 ? at(surface.x, surface.y + 100, `<circle r="34" fill="#6cb245"/>${at(-21, -21, tinted('icons/check', '#fff', 42))}`, pop) : ''}
  </svg>`;
}

/** The loop in which colorants turn a can of white paint into the color of a card. Needs ffmpeg. */
export async function writeFormulationVideo(file: string): Promise<void> {
  // The filter converts with the bt709 matrix and the flags after it label the stream the same
  // way; if they differed, players would shift the colors. `+faststart` puts the index at the
  // front, so playback can begin before the whole file has loaded.
  const encoder = spawn(
    'ffmpeg',
    ['-y', '-v', 'error', '-f', 'image2pipe', '-framerate', String(framesPerSecond), '-i', '-']
      .concat(['-vf', 'scale=out_color_matrix=bt709:flags=accurate_rnd+full_chroma_int'])
      .concat(['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709'])
      .concat(['-c:v', 'libx264', '-preset', 'veryslow', '-crf', '20', '-pix_fmt', 'yuv420p'])
      .concat(['-movflags', '+faststart', file]),
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listens before the first frame is written, since a process that ends early would otherwise
  // close unnoticed and leave the wait below hanging.
  const encoded = once(encoder, 'close');
  const frames = framesPerSecond * seconds;
  // Time runs from 0 to 124/125. A frame at 1 would repeat the one at 0 and make the loop stutter.
  // Awaiting each picture keeps the frames in order.
  for (let frame = 0; frame < frames; frame++) {
    encoder.stdin.write(
      await sharp(Buffer.from(drawFrame(frame / frames)))
        .png()
        .toBuffer(),
    );
  }
  // Ending the input tells ffmpeg that no more frames follow; until then it would not finish the
  // file.
  encoder.stdin.end();
  const [code] = await encoded;
  if (code !== 0) throw new Error(`ffmpeg ended with ${code}`);
}

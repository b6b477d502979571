/*
 * Turns a function from time to SVG into an MP4: sharp renders each drawing as a PNG, and ffmpeg
 * reads the pictures from its standard input and encodes them.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';

import sharp from 'sharp';

const FRAMES_PER_SECOND = 15;
const ENCODING = '-c:v libx264 -preset veryslow -crf 33 -pix_fmt yuv420p -movflags +faststart'.split(' ');

/** Writes a film beside this file, frame by frame from drawings. It needs ffmpeg. */
export async function film(name: string, seconds: number, frame: (time: number) => string) {
  const source = ['-f', 'image2pipe', '-framerate', String(FRAMES_PER_SECOND), '-i', '-'];
  const ffmpeg = spawn('ffmpeg', ['-y', '-loglevel', 'error', ...source, ...ENCODING, join(__dirname, `${name}.mp4`)], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  // Thirteen seconds make 195 frames, the last at 194 / 15, about 12.93.
  for (let index = 0; index < seconds * FRAMES_PER_SECOND; index++) {
    const picture = await sharp(Buffer.from(frame(index / FRAMES_PER_SECOND)))
      .png()
      .toBuffer();
    // Waits while the pipe is full, so that pictures don't pile up in memory.
    if (!ffmpeg.stdin.write(picture)) await once(ffmpeg.stdin, 'drain');
  }
  ffmpeg.stdin.end();
  // Only after its input ends does ffmpeg finish the file and close.
  await once(ffmpeg, 'close');
}

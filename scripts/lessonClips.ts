/*
 * Draws each film as a series of web pages, photographs them in a headless browser and pipes the
 * PNG pictures into ffmpeg, which writes one WebM file per entry of `CLIPS`. The films are made
 * one after another on the same page. What a picture shows depends only on the film and the
 * second, so no clock is involved and a slow machine gives the same timing.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync } from 'node:fs';
import path from 'node:path';

import { chromium, type Page } from '@playwright/test';

import { ensureEmojiFont, findChromium } from './chromium';

/** Films of the demo courses: their titles, and what each of their pictures says. */
const CLIPS: Record<string, { icon: string; title: string; seconds: number; points: string[] }> = {
  welcome: {
    icon: '👋',
    title: 'Karibu kwenye course',
    seconds: 6,
    points: ['Jifunze kwa muda wako', 'Maswali yapo mwishoni'],
  },
  price: {
    icon: '🧮',
    title: 'Bei inayoleta faida',
    seconds: 48,
    points: [
      'Andika gharama zote',
      'Gawanya kwa idadi ya sahani',
      'Ongeza faida ya asilimia 30',
      'Linganisha na majirani',
    ],
  },
  customers: {
    icon: '🤝',
    title: 'Mteja anayerudi',
    seconds: 24,
    points: ['Msalimie kwa jina', 'Sikiliza anachotaka', 'Tunza ahadi ya muda'],
  },
};

/**
 * Sets both how many pictures are drawn and how fast ffmpeg plays them, so a film keeps its length
 * if this changes: 6 seconds make 12 pictures.
 */
const FRAMES_PER_SECOND = 2;
const SIZE = { width: 640, height: 360 };
const FOLDER = path.resolve(__dirname, '../backend/videos');

/** `node scripts/run.mjs lessonClips` makes the films again, after a change to what they say. Needs ffmpeg. */
export async function main(): Promise<void> {
  // The font has to be there before the first picture is taken, or the icons would be filmed as
  // empty boxes.
  await ensureEmojiFont();
  mkdirSync(FOLDER, { recursive: true });
  const browser = await chromium.launch({ executablePath: await findChromium() });
  const page = await browser.newPage({ viewport: SIZE });
  for (const name of Object.keys(CLIPS)) await film(page, name);
  await browser.close();
}

async function film(page: Page, name: string): Promise<void> {
  const { seconds } = CLIPS[name]!;
  const target = path.join(FOLDER, `${name}.webm`);
  const input = ['-f', 'image2pipe', '-framerate', String(FRAMES_PER_SECOND), '-c:v', 'png', '-i', '-'];
  // A whole picture every four seconds: whoever goes on in the middle waits for one.
  const output = [
    '-c:v',
    'libvpx-vp9',
    '-b:v',
    '0',
    '-crf',
    '42',
    '-g',
    String(4 * FRAMES_PER_SECOND),
    '-pix_fmt',
    'yuv420p',
  ];
  const encoder = spawn('ffmpeg', ['-y', '-loglevel', 'error', ...input, ...output, target], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  for (let frame = 0; frame < seconds * FRAMES_PER_SECOND; frame++) {
    await page.setContent(slide(name, frame / FRAMES_PER_SECOND));
    // When ffmpeg encodes more slowly than pictures arrive, `write` returns false; waiting for
    // "drain" keeps them from piling up in memory.
    if (!encoder.stdin.write(await page.screenshot())) await once(encoder.stdin, 'drain');
  }
  // The end of its input tells ffmpeg to finish the file; without it the wait for its exit would
  // never end.
  encoder.stdin.end();
  const [code] = await once(encoder, 'exit');
  if (code !== 0) throw new Error(`ffmpeg could not make ${name}.webm.`);
  console.log(target);
}

function slide(name: string, second: number): string {
  const { icon, title, seconds, points } = CLIPS[name]!;
  // The first point shows from the start and the others follow at even steps. With 4 points in 48
  // seconds, second 0 shows one, second 12 two and second 36 all four. `second` stays below
  // `seconds`, so the bar stops just short of full width.
  const shown = points.slice(0, 1 + Math.floor((second / seconds) * points.length));
  return `<style>
      body { margin: 0; height: 100vh; display: flex; flex-direction: column; font-family: sans-serif;
        background: #0f2a43; color: white; }
      main { flex: 1; display: flex; align-items: center; gap: 36px; padding: 0 44px; }
      i { font-size: 104px; font-style: normal } h1 { margin: 0 0 14px; font-size: 32px }
      p { margin: 9px 0; font-size: 22px; color: #cfe3f5 }
      hr { margin: 0; height: 10px; border: 0; background: #22c55e; width: ${(100 * second) / seconds}% }
    </style>
    <main><i>${icon}</i><div><h1>${title}</h1>${shown.map((point) => `<p>✓ ${point}</p>`).join('')}</div></main>
    <hr>`;
}

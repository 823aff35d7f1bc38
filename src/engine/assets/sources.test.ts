/*
 * Runs `ServerFiles` against a local HTTP server that misbehaves on demand. A test fills
 * `answers`; the request numbered `asked` takes the entry at that index, and requests past the end
 * get `text` whole. `asked` goes back to 0 after each test but `answers` stays, so a test sets it
 * before its first request. The shortened patience lets a silent line count as dead after two
 * seconds.
 */
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { patience, untilLineIsFree } from './download';
import { ServerFiles } from './sources';

type Answer = (response: ServerResponse) => void;

const text = JSON.stringify({ towns: Array.from({ length: 40 }, (_, index) => `town ${index}`) });
/** The server's behaviour for the next requests; later ones are answered properly. */
let answers: Answer[];
let asked = 0;
let server: Server;
const { milliseconds } = patience;

beforeAll(async () => {
  server = createServer((_request, response) => {
    const answer = answers[asked++];
    if (answer) answer(response);
    else response.end(text);
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  // Long enough for a busy machine, which may itself stand still for a second.
  patience.milliseconds = 2000;
});
afterEach(() => {
  asked = 0;
});
afterAll(() => {
  patience.milliseconds = milliseconds;
  // `close` alone only stops new connections; those still open would keep it waiting.
  server.closeAllConnections();
  server.close();
});

const load = () =>
  new ServerFiles(`http://127.0.0.1:${(server.address() as AddressInfo).port}/assets`).json('basic', 'towns.json');

const refuse: Answer = (response) => response.writeHead(404).end();
const cut: Answer = (response) => {
  response.writeHead(200, { 'content-length': text.length });
  response.write(text.slice(0, 40), () => response.destroy());
};
const sulk: Answer = () => {};
const stall: Answer = (response) => {
  response.writeHead(200, { 'content-length': text.length });
  response.write(text.slice(0, 40));
};
/** Takes longer in total than any time limit, but data keeps arriving. */
const trickle: Answer = (response) => {
  for (let part = 0; part < 4; part++) {
    // `slice` cuts the fraction off both bounds alike, so the pieces meet exactly: 401 characters
    // split at 100, 200 and 300.
    const piece = text.slice((part * text.length) / 4, ((part + 1) * text.length) / 4);
    setTimeout(() => (part < 3 ? response.write(piece) : response.end(piece)), part * 800);
  }
};

it.each<[what: string, answers: Answer[], questions: number]>([
  ['answers', [], 1],
  ['answers late and slowly', [trickle], 1],
  ['refuses once and then cuts the line', [refuse, cut], 3],
  ['says nothing, and then stops in the middle', [sulk, stall], 3],
])('gets a file from a server that %s', async (_, script, questions) => {
  answers = script;
  expect(await load()).toEqual(JSON.parse(text));
  expect(asked).toBe(questions);
});

it('fetches a file that pictures share once, and again when that failed', async () => {
  const content = Buffer.from('redgreen');
  const files = new ServerFiles(`http://127.0.0.1:${(server.address() as AddressInfo).port}/assets`);
  const painted: string[] = [];
  vi.stubGlobal('createImageBitmap', async (picture: Blob) => {
    painted.push(await picture.text());
    return { width: 8, height: 8 };
  });
  const both = () =>
    Promise.all([files.page('basic', 'colours.bin', 1, [0, 3]), files.page('basic', 'colours.bin', 1, [3, 8])]);
  answers = [refuse, refuse, refuse, (response) => response.end(content)];
  await expect(both()).rejects.toThrow();
  // The second call meets the failed download still held in `shared`, and asks the server only on
  // its next attempt: three refusals and one answer make 4 requests for both parts.
  await both();
  vi.unstubAllGlobals();
  expect(painted).toEqual(['red', 'green']);
  expect(asked).toBe(4);
});

// Three of these fail inside `download`; the half sent with `end` is a complete response and fails
// only when it is parsed.
it.each<[what: string, answer: Answer]>([
  ['refuses it', refuse],
  ['cuts the line', cut],
  ['never answers', sulk],
  ['sends half of it', (response) => response.end(text.slice(0, 40))],
])('gives up when a server %s each time, and succeeds when that has passed', async (_, answer) => {
  answers = [answer, answer, answer];
  await expect(load()).rejects.toThrow();
  answers = [];
  expect(await load()).toEqual(JSON.parse(text));
});

it('fetches a sound anew when something else has come in its place', async () => {
  const files = new ServerFiles(`http://127.0.0.1:${(server.address() as AddressInfo).port}/assets`);
  // This page arrives without an error. `decode` throws on it, and that failed reading is what
  // starts the second attempt.
  answers = [(response) => response.end('<h1>Welcome to our guests</h1>')];
  const decode = async (file: ArrayBuffer) => JSON.parse(new TextDecoder().decode(file));
  expect(await files.bytes('basic', 'song.mp3', decode)).toEqual(JSON.parse(text));
});

it('asks again for a file that never comes, although others are fetched again and again', async () => {
  answers = [];
  await load();
  // The first load has used index 0, so `missing` gets `sulk`. The file has arrived before, so the
  // repeated loads no longer move `lastArrival`, and the silent request is given up after two
  // seconds.
  answers = [(response) => response.end(text), sulk];
  const missing = load();
  const others = setInterval(() => void load(), 200);
  expect(await missing).toEqual(JSON.parse(text));
  clearInterval(others);
});

it('lets files that are on their way arrive before one that can wait', async () => {
  answers = [trickle];
  const arrivals: string[] = [];
  // The slow file takes about 2.4 seconds; ten free checks in a row, 50 milliseconds apart, can
  // follow only then, well before the limit of 200 checks.
  await Promise.all([load().then(() => arrivals.push('towns')), untilLineIsFree().then(() => arrivals.push('music'))]);
  expect(arrivals).toEqual(['towns', 'music']);
});

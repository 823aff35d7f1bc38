import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { build, type InlineConfig } from 'vite';
import { vi } from 'vitest';

export const FOLDER = '/games/quorvane/';
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.json': 'application/json' };

/** Names the content security policy that publishers are told to send. */
const readme = readFileSync(fileURLToPath(new URL('../README.md', import.meta.url)), 'utf8');
export const POLICY = /Content-Security-Policy: (.+)/.exec(readme)![1];

export type Fault = (response: ServerResponse, content: Buffer) => void;

/** Builds a release as `npm run build` does, and gives back its folder. */
export async function buildRelease(name: string, changes: InlineConfig = {}): Promise<string> {
  const outDir = fileURLToPath(new URL(`../.cache/${name}`, import.meta.url));
  // In test mode the release would be built with the developers' tools.
  vi.stubEnv('NODE_ENV', 'production');
  await build({ logLevel: 'error', mode: 'production', build: { outDir, emptyOutDir: true }, ...changes });
  vi.unstubAllEnvs();
  return outDir;
}

/** Serves a release from a subfolder. It packs texts, and knows nothing else about the game. */
export class WebServer {
  /** How the answer for a file goes wrong; undefined when it does not. */
  faultOf: (path: string) => Fault | undefined = () => undefined;
  /** The files that were sent with their content. */
  readonly delivered: string[] = [];
  /** The policy for the page; empty for none. Tests that run scripts in a page need more than players do. */
  policy = '';
  /** The types of files that browsers may keep for an hour without asking. */
  lasting: string[] = [];
  private readonly server: Server;

  constructor(public site: string) {
    this.server = createServer((request, response) => {
      const path = new URL(request.url!, 'http://server').pathname;
      this.answer(path, request.headers['if-none-match'], response).catch(() => response.writeHead(404).end());
    });
  }

  async listen(): Promise<void> {
    await new Promise<void>((done) => this.server.listen(0, '127.0.0.1', done));
  }

  get address(): string {
    return `http://127.0.0.1:${(this.server.address() as AddressInfo).port}${FOLDER}`;
  }

  close(): void {
    this.server.close();
  }

  private async answer(path: string, known: string | undefined, response: ServerResponse): Promise<void> {
    const file = path.startsWith(FOLDER) ? join(this.site, path.slice(FOLDER.length) || 'index.html') : '';
    let content = await readFile(file);
    const type = TYPES[extname(file)];
    response.setHeader('content-type', type ?? 'application/octet-stream');
    if (this.policy && type === 'text/html') response.setHeader('content-security-policy', this.policy);
    if (this.lasting.includes(type)) response.setHeader('cache-control', 'max-age=3600');
    const fault = this.faultOf(path);
    if (fault) {
      fault(response, content);
      return;
    }
    const tag = `"${createHash('md5').update(content).digest('hex')}"`;
    response.setHeader('etag', tag);
    if (known === tag) {
      response.writeHead(304).end();
      return;
    }
    this.delivered.push(path.slice(FOLDER.length));
    if (type) {
      response.setHeader('content-encoding', 'gzip');
      content = gzipSync(content);
    }
    response.end(content);
  }
}

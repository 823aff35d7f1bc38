import { spawnSync } from 'node:child_process';
import { createServer } from 'vite';

/**
 * Starts the game for players and developers: makes the pictures and sounds that are missing, starts the server and
 * prints the address.
 */
const art = spawnSync('npx tsx art/build.ts', { shell: true, stdio: 'inherit' });
if (art.status) process.exit(art.status);
const server = await createServer({
  server: { port: Number(process.env.PORT ?? 5173), host: process.env.HOST ?? 'localhost' },
});
await server.listen();
server.printUrls();

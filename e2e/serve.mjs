/** Serves an exported app: `node e2e/serve.mjs <folder> <port>`. */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';

const [folder = 'dist', port = '7191'] = process.argv.slice(2);

const types = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ttf': 'font/ttf',
};

createServer((request, response) => {
  // The address is decoded first, so files with spaces or Chinese characters in their names are
  // found. Its query is left out.
  const path = normalize(decodeURIComponent(new URL(request.url, 'http://localhost').pathname));
  const asked = join(folder, path);
  // A folder or an unknown path gets index.html with status 200, so a route that exists only
  // inside the app can be opened directly.
  const file = existsSync(asked) && statSync(asked).isFile() ? asked : join(folder, 'index.html');
  response.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' });
  createReadStream(file).pipe(response);
}).listen(Number(port), '127.0.0.1');

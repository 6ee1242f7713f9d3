import { serve } from '@hono/node-server';
import { createBank } from './bank.ts';

const port = Number(process.env['API_PORT'] ?? 4301);
const bank = createBank();

/** One line for each request. Queries, headers and bodies hold secrets and stay out. */
async function fetch(request: Request): Promise<Response> {
  const reply = await bank.fetch(request);
  console.log(reply.status, request.method, new URL(request.url).pathname);
  return reply;
}

serve({ fetch, port, hostname: '127.0.0.1' }, () =>
  console.log(`The sandbox bank answers on http://127.0.0.1:${port}/api`),
);

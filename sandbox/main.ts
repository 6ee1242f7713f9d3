import { serve } from '@hono/node-server';
import { createBank } from './bank.ts';

const port = Number(process.env['API_PORT'] ?? 4301);
serve({ fetch: createBank().fetch, port, hostname: '127.0.0.1' }, () =>
  console.log(`The sandbox bank answers on http://127.0.0.1:${port}/api`),
);

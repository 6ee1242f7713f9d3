import type { MiddlewareHandler } from 'hono';
import { fail } from './replies.ts';

const apiVersion = '33';
const deviceFields = [
  'appVersion',
  'binaryVersion',
  'deviceName',
  'environment',
  'instance',
  'native',
  'platform',
];

/** Every request of the app says which app, device and page it comes from. */
export const checkHeaders: MiddlewareHandler = async (c, next) => {
  const problem = findProblem((name) => c.req.header(name));
  return problem ? fail(c, 400, problem) : next();
};

function findProblem(header: (name: string) => string | undefined): string | undefined {
  if (header('x-api-version') !== apiVersion) {
    return `x-api-version must be ${apiVersion}`;
  }
  // A new device has no ids yet: these two may be empty, but not missing.
  const missing = [
    ...['x-device-id', 'x-hardware-id'].filter((name) => header(name) === undefined),
    ...['x-request-context', 'x-request-id'].filter((name) => !header(name)),
  ];
  if (missing.length > 0) {
    return `Missing ${missing.join(', ')}`;
  }
  try {
    const meta = JSON.parse(header('x-device-meta') ?? '') as object;
    const absent = deviceFields.filter((field) => !(field in meta));
    return absent.length > 0 ? `x-device-meta lacks ${absent.join(', ')}` : undefined;
  } catch {
    return 'x-device-meta must be JSON';
  }
}

const today = process.env['TODAY'];

/** Milliseconds from now to the moment at which the journeys play. */
export const ahead = today ? Date.parse(today) - Date.now() : 0;

/** In the process of the journeys and their bank, and in the browser: so it stands on its own. */
export function moveClock(milliseconds: number): void {
  const RealDate = Date;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, fields: [], asked) =>
      Reflect.construct(RealDate, fields.length ? fields : [Date.now()], asked) as Date,
    get: (_, name) =>
      name === 'now'
        ? () => RealDate.now() + milliseconds
        : (Reflect.get(RealDate, name) as unknown),
  });
}

if (ahead) {
  moveClock(ahead);
}

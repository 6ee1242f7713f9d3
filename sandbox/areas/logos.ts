import { readFileSync } from 'node:fs';
import { Hono } from 'hono';

/** Icon, ground and ink of the logos that the merchant look-up of the sandbox knows. */
const logos: Record<string, [icon: string, ground: string, ink: string]> = {
  coffee: ['coffee', '#d3f3f8', '#00505c'],
  grocer: ['shopping-cart', '#d3f3f8', '#00505c'],
  transit: ['bus', '#ffe0e0', '#a31b2e'],
  noodles: ['bowl-food', '#d3f3f8', '#00505c'],
  cinema: ['film-slate', '#f0e6ff', '#4400c9'],
};

function draw([icon, ground, ink]: [string, string, string]): string {
  const folder = `${import.meta.dirname}/../../node_modules/@phosphor-icons/core/assets/regular`;
  const [, shapes] = /<svg[^>]*>(.*)<\/svg>/s.exec(readFileSync(`${folder}/${icon}.svg`, 'utf8'))!;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-116 -116 488 488"><circle cx="128" cy="128" r="244" fill="${ground}"/><g fill="${ink}">${shapes}</g></svg>`;
}

/** Pictures from the web, as a merchant look-up gives them. */
export function merchantLogos(): Hono {
  return new Hono().get('/:name', (c) => {
    const logo = logos[c.req.param('name')];
    return logo
      ? c.body(draw(logo), 200, {
          'Content-Type': 'image/svg+xml',
          'Cache-Control': 'max-age=86400',
        })
      : c.body('No such logo', 404);
  });
}

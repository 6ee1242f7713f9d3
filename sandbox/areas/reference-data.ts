import { Hono } from 'hono';
import * as lists from '../data/reference-data.ts';

/** Answers to choose from; sign-up asks for them before there is a customer. */
export function referenceData(): Hono {
  return new Hono()
    .get('/occupations', (c) => c.json({ occupations: lists.occupations }))
    .get('/reference-data/expected-account-activities', (c) =>
      c.json(lists.expectedAccountActivities),
    )
    .get('/reference-data/sources-of-wealth', (c) => c.json(lists.sourcesOfWealth))
    .get('/reference-data/relationship-nature-and-purposes', (c) =>
      c.json(lists.relationshipNatureAndPurposes),
    );
}

/*
 * Runs one event through both renamings: the currency is filled in, and its own revenue '5'
 * replaces the default '0'.
 */
import { attributionParameters, collectorParameters } from './event-parameters';

it('names the fields as each outside service expects them', () => {
  const event = { contentId: 'customer', over18: true, contentID: 'x', revenue: '5' };

  expect(collectorParameters(event)).toEqual({
    currency: 'AUD',
    revenue: '5',
    content_id: 'customer',
    over_18: true,
    contentID: 'x',
  });
  // Two capitals in a row are not camel case, so `contentID` gets the prefix but no underscores.
  expect(attributionParameters(event)).toEqual({
    af_currency: 'AUD',
    af_revenue: '5',
    af_content_id: 'customer',
    af_over_18: true,
    afContentID: 'x',
  });
});

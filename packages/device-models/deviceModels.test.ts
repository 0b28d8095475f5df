import { expect, it } from 'vitest';
import { getDeviceColorVariant, models } from '.';

it.each([
  ['features before properties, even a 0', { unit_color: 0 }, 3, 1],
  ['properties without features', undefined, 3, 3],
  ['nothing at all', undefined, undefined, 1],
])('picks the colour: %s', (_, features, model_variant, color) => {
  const khp = model_variant === undefined ? undefined : { properties: { model_variant } };
  expect(getDeviceColorVariant({ features, khp })).toBe(color);
});

it('gives the two button devices one name', () => {
  expect(models.QD31).toBe(models.QC20);
});

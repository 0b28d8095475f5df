// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { deviceNameFormValidationSchema } from './deviceName';

const schema = deviceNameFormValidationSchema((id: string) => id.split('.').at(-1) ?? '');

it.each([
  ['', undefined],
  ["Anna's Zenta-5", undefined],
  ['Jos\u00e9', 'englishLettersOnly'],
  ['Jose\u0301', 'noSpecialCharacters'],
  ['Кошелёк', 'englishLettersOnly'],
  ['\u0663\u0664', 'englishLettersOnly'],
  ['50 \u20ac', 'noSpecialCharacters'],
  ['hi \u{1f600}', 'noSpecialCharacters'],
  ['\u02b0', 'noSpecialCharacters'],
])('judges the name "%s"', async (deviceName, message) => {
  const error = await schema.validate({ deviceName }, { abortEarly: false }).then(
    () => undefined,
    ({ errors }: { errors: string[] }) => errors[0],
  );
  expect(error).toBe(message);
});

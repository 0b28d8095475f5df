import { isAscii } from '@korvel/utils';
import { yup } from '@velto-native/forms';
import type { useTranslate } from '@velto-native/intl';

type Translate = ReturnType<typeof useTranslate>['translate'];

const MARK = /[\p{M}\p{Lm}]/u;
const PLAIN = /^[\x20-\x7e\p{L}\p{N}]+$/u;

/** Letters and figures of other scripts alone: it is the script that the device can't show. */
const hasOnlyForeignLetters = (name: string) => !MARK.test(name) && PLAIN.test(name);

/** Devices know the letters of English alone; the first message tells of what is no letter at all. */
export const deviceNameFormValidationSchema = (translate: Translate) =>
  yup.object({
    deviceName: yup
      .string()
      .test(
        'no-special-characters',
        translate('moduleDeviceSettings.changeDeviceName.validations.noSpecialCharacters'),
        (name) => !name || isAscii(name) || hasOnlyForeignLetters(name),
      )
      .test(
        'english-letters-only',
        translate('moduleDeviceSettings.changeDeviceName.validations.englishLettersOnly'),
        (name) => !name || isAscii(name),
      ),
  });

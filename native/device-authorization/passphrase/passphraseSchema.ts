import { getIsPassphraseTooLong, PASSPHRASE_MAX_LENGTH } from '@velto-common/device';
import { yup } from '@velto-native/forms';

export type PassphraseFormContext = {
  /** In bytes, as the selected device counts them. */
  passphraseMaxLength?: number;
};

export const passphraseFormSchema = yup.object({
  passphrase: yup
    .string()
    .required('Enter your passphrase to continue.')
    .test('is-too-long', 'Passphrase is too long.', (value, { options }) => {
      const { passphraseMaxLength = PASSPHRASE_MAX_LENGTH } = (options.context ??
        {}) as PassphraseFormContext;
      return !getIsPassphraseTooLong(value, passphraseMaxLength);
    }),
});

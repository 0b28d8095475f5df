import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} z {max} znaků' },
  missing: 'Připojte zařízení a zase to tu uvidíte.',
} satisfies Translated<typeof english>;

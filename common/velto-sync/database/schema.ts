// The tables of the database: see `SCHEMA_VERSION` before you change them.
import { id, NonEmptyTrimmedString1000, nullOr } from '@evolu/common';

const text = NonEmptyTrimmedString1000;
const label = nullOr(text);
const ofAccount = { accountDescriptor: text, networkSymbol: text, label };

export const Schema = {
  wallet: { id: id('WalletLabelId'), walletDescriptor: text, label },
  account: { id: id('AccountEvoluId'), ...ofAccount },
  address: { id: id('AddressEvoluId'), address: text, ...ofAccount },
  output: { id: id('OutputEvoluId'), txId: text, txTargetId: text, ...ofAccount },
};

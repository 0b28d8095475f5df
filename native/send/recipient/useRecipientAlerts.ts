import { alertAtom, useAlert } from '@velto-native/alerts';
import { useAtomValue } from 'jotai';
import { useEffect, useRef, useState } from 'react';
import { useSendScope } from '../outputs/sendScope';
import { createChecksumAlert, createContractAlert, createTokenAlert } from './alerts';

type Findings = {
  /** The address that can be paid; nothing while there is none. */
  address: string | undefined;
  isContract: boolean;
  isWithoutChecksum: boolean;
  /** Puts the same address with its checksum into the field. */
  writeChecksum: () => void;
};

/**
 * Tells one after another what the user should know of a recipient. Each is told once for an address;
 * the reminder of a token's network once for the form.
 */
export function useRecipientAlerts({
  address,
  isContract,
  isWithoutChecksum,
  writeChecksum,
}: Findings): void {
  const { accountKey, tokenContract } = useSendScope();
  const { showAlert } = useAlert();
  const isAlertShown = useAtomValue(alertAtom) !== null;
  const [isTokenTold, setIsTokenTold] = useState(tokenContract === undefined);
  const [told, setTold] = useState<readonly string[]>([]);

  const latest = useRef(writeChecksum);
  latest.current = writeChecksum;
  useEffect(() => {
    if (!address || isAlertShown) return;
    const tell = (what: string) => () => setTold((before) => [...before, what + address]);
    const isNew = (what: string) => !told.includes(what + address);
    if (!isTokenTold && tokenContract)
      showAlert(
        createTokenAlert({
          accountKey,
          tokenContract,
          onPressPrimaryButton: () => setIsTokenTold(true),
        }),
      );
    else if (isContract && isNew('contract')) showAlert(createContractAlert(tell('contract')));
    else if (isWithoutChecksum && isNew('checksum')) {
      showAlert(createChecksumAlert(tell('checksum')));
      latest.current();
    }
  }, [
    accountKey,
    address,
    isAlertShown,
    isContract,
    isTokenTold,
    isWithoutChecksum,
    showAlert,
    told,
    tokenContract,
  ]);
}

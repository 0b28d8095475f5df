import { alertAtom, useAlert } from '@velto-native/alerts';
import { useWatch } from '@velto-native/forms';
import { useAtomValue } from 'jotai';
import { useEffect, useRef, useState } from 'react';
import type { SendOutput, SendOutputsFormValues } from '../form/formValues';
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

/** Milliseconds between two digits: after that the amount is complete, or the user is thinking. */
const PAUSE = 1500;

/** An alert takes the keyboard along: "100" would become "1". */
function useIsAmountTyped(): boolean {
  const text = useWatch<SendOutputsFormValues, 'outputs', undefined, string>({
    name: 'outputs',
    compute: (outputs: SendOutput[]) => outputs.map(({ amount }) => amount).join(),
  });
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), PAUSE);
    return () => clearTimeout(timer);
  }, [text]);
  return text !== settled;
}

/**
 * Tells one after another what the user should know of a recipient. Each is told once for an address;
 * the reminder of a token's network once for the form, before anything is typed.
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
  const isAmountTyped = useIsAmountTyped();
  const [isTokenTold, setIsTokenTold] = useState(tokenContract === undefined);
  const [told, setTold] = useState<readonly string[]>([]);

  const latest = useRef(writeChecksum);
  latest.current = writeChecksum;
  useEffect(() => {
    if (isAlertShown || isAmountTyped) return;
    if (!isTokenTold && tokenContract) {
      showAlert(
        createTokenAlert({
          accountKey,
          tokenContract,
          onPressPrimaryButton: () => setIsTokenTold(true),
        }),
      );
      return;
    }
    if (!address) return;
    const tell = (what: string) => () => setTold((before) => [...before, what + address]);
    const isNew = (what: string) => !told.includes(what + address);
    if (isContract && isNew('contract')) showAlert(createContractAlert(tell('contract')));
    else if (isWithoutChecksum && isNew('checksum')) {
      showAlert(createChecksumAlert(tell('checksum')));
      latest.current();
    }
  }, [
    accountKey,
    address,
    isAlertShown,
    isAmountTyped,
    isContract,
    isTokenTold,
    isWithoutChecksum,
    showAlert,
    told,
    tokenContract,
  ]);
}

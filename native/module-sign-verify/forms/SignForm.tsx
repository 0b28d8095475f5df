/*
 * Lets the user write a message, choose an address and sometimes a format, and have the device
 * sign it. The choices are local state, while the message belongs to the form and its schema. A
 * submit sends them all to the device, and a success is kept together with the message it was made
 * for. The result shows as long as the field still holds that message, and from there it can be
 * passed on for verifying.
 */
import type { Account } from '@velto-common/wallet-types';
import { getStakingPath } from '@velto-common/wallet-utils';
import {
  BannerInline,
  Button,
  Card,
  SegmentedControl,
  Select,
  Text,
  TextButton,
  VStack,
} from '@velto-native/atoms';
import { clearAddressPrefix } from '@velto-native/formatters';
import { CopyButton, Form, useForm, yup } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { useMemo, useState } from 'react';
import type { MessageSignature } from '../requests/messageCommands';
import {
  getSignatureFormats,
  isVerifySupported,
  MAX_LENGTH_MESSAGE,
  type SignatureFormat,
} from '../requests/signatureFormats';
import { useSignMessage, useTellDeviceFailure } from '../requests/useDeviceMessages';
import { MessageField } from './MessageField';
import type { VerifyMessageValues } from './verifyMessageSchema';

export const SIGN_SUCCESS = '@signVerify/sign-success';
const TEXTS = 'moduleAccountManagement.signAndVerify';

/**
 * An empty message or one above the limit stops the submit, so the device is not asked.
 */
const schema = yup.object({ message: yup.string().required().max(MAX_LENGTH_MESSAGE) });
type Values = yup.InferType<typeof schema>;

/** More at once would make a list that nobody reads. */
const ADDRESSES_AT_ONCE = 30;

/** As the device shows them; in one piece they would break anywhere. */
const inGroups = (address: string) => address.match(/.{1,4}/g)?.join(' ') ?? address;

/** Used ones first: it is these that people have to prove something about. */
export function getAddresses(account: Account) {
  const { addresses, path, descriptor, networkType } = account;
  // An account without a list of addresses has one entry, its own path and descriptor.
  if (!addresses) return [{ value: path, label: descriptor }];
  // The used ones are copied before they are turned round, because reverse works in place and
  // would change the account itself. Used A, B and unused C come out as B, A, C.
  const items = [...[...addresses.used].reverse(), ...addresses.unused].map((one) => ({
    value: one.path,
    label: inGroups(clearAddressPrefix(one.address)),
  }));
  // On Cardano the staking address proves who owns all of them.
  const staking = networkType === 'cardano' ? account.misc.staking.address : undefined;
  // Put first so that it is seen without asking for older addresses. The form still starts on
  // another one.
  return staking ? [{ value: getStakingPath(account), label: inGroups(staking) }, ...items] : items;
}

/**
 * The message is kept beside the answer, both to tell whether the result is still current and to
 * fill the verifying form.
 */
type Signed = MessageSignature & { message: string };

/**
 * A fact without a value gets no card, such as a public key that the answer lacks. The button
 * appears only if onVerify is given.
 */
function Result({ signed, onVerify }: { signed: Signed; onVerify?: () => void }) {
  const facts = [
    { id: 'address', value: signed.address },
    { id: 'signature', value: signed.signature },
    { id: 'publicKey', value: signed.pubKey },
  ] as const;
  return (
    <VStack spacing="sp12" testID={SIGN_SUCCESS}>
      <BannerInline intent="brand" title={<Translation id={`${TEXTS}.signed`} />} />
      {facts.map(
        ({ id, value }) =>
          value && (
            <Card key={id}>
              <VStack spacing="sp8">
                <Text variant="body-sm" color="contentSecondary">
                  <Translation id={`${TEXTS}.${id}`} />
                </Text>
                <Text variant="body-sm" testID={`@signVerify/${id}`}>
                  {value}
                </Text>
                <CopyButton value={value} />
              </VStack>
            </Card>
          ),
      )}
      {onVerify && (
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          onPress={onVerify}
          testID="@signVerify/verify-this"
        >
          <Translation id={`${TEXTS}.verifyThis`} />
        </Button>
      )}
    </VStack>
  );
}

type SignFormProps = { account: Account; onVerify: (values: VerifyMessageValues) => void };

export function SignForm({ account, onVerify }: SignFormProps) {
  const { translate } = useTranslate();
  const sign = useSignMessage();
  const tellFailure = useTellDeviceFailure();
  // Rebuilt only when the account changes, not at each letter typed.
  const addresses = useMemo(() => getAddresses(account), [account]);
  // With 70 addresses the list offers 30, then 60, then all 70, and the button for more goes away.
  const [addressesShown, setAddressesShown] = useState(ADDRESSES_AT_ONCE);
  // Skips the staking address, which heads the list on Cardano, so the choice starts on an
  // ordinary one.
  const first = addresses.find(({ value }) => value !== getStakingPath(account));
  // Read on mount only: addresses that turn up later don't move the user's choice. The account's
  // own path serves if no other was found.
  const [path, setPath] = useState(first?.value ?? account.path);
  const formats = getSignatureFormats(account);
  // Stays "plain" unless the control is shown, which takes at least two formats.
  const [format, setFormat] = useState<SignatureFormat>('plain');
  const [signed, setSigned] = useState<Signed>();
  const form = useForm<Values>({
    defaultValues: { message: '' },
    validation: schema,
    mode: 'onSubmit',
  });
  const submit = form.handleSubmit(async ({ message }) => {
    // The old result goes before the device is asked, so it can't be taken for the answer to this
    // request.
    setSigned(undefined);
    const answer = await sign({ account, path, message, format, hex: false });
    // No answer at all ends quietly; only an answer that reports an error leads to a failure
    // message.
    if (!answer) return;
    // Takes the message that was submitted, as the field may have changed while the device was
    // working.
    if (answer.success) setSigned({ ...answer.payload, message });
    else tellFailure(answer.error);
  });
  // The signature is of the message that was in the field, not of what is being typed there now.
  const isCurrent = form.watch('message') === signed?.message;
  return (
    <Form form={form}>
      <VStack spacing="sp16">
        <MessageField
          name="message"
          label={translate(`${TEXTS}.message`)}
          testID="@signVerify/sign/message"
        />
        {addresses.length > 1 && (
          <Select
            title={translate(`${TEXTS}.address`)}
            value={path}
            items={addresses.slice(0, addressesShown)}
            onSelectItem={setPath}
            testID="@signVerify/sign/address"
          />
        )}
        {addresses.length > addressesShown && (
          <TextButton
            size="small"
            onPress={() => setAddressesShown(addressesShown + ADDRESSES_AT_ONCE)}
            testID="@signVerify/sign/older-addresses"
          >
            <Translation id={`${TEXTS}.olderAddresses`} />
          </TextButton>
        )}
        {formats.length > 1 && (
          <VStack spacing="sp8">
            <Text variant="body-sm" color="contentSecondary">
              <Translation id={`${TEXTS}.format`} />
            </Text>
            <SegmentedControl
              selectedValue={format}
              onValueChange={setFormat}
              options={formats.map((value) => ({
                value,
                label: <Translation id={`${TEXTS}.formats.${value}`} />,
              }))}
            />
          </VStack>
        )}
        <Button isFullWidth onPress={submit} testID="@signVerify/sign/submit">
          <Translation id={`${TEXTS}.sign`} />
        </Button>
        {signed && isCurrent && (
          <Result
            signed={signed}
            onVerify={isVerifySupported(account) ? () => onVerify(signed) : undefined}
          />
        )}
      </VStack>
    </Form>
  );
}

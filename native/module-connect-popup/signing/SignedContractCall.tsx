import { loadStellarLibrary } from '@korvel/network-stellar/loader';
import { useQuery } from '@tanstack/react-query';
import { ForeignText, RowsCard, SectionHeader, Text, VStack } from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { Translation } from '@velto-native/intl';

const texts = 'moduleConnectPopup.signing';

type Argument = { kind: 'account' | 'contract' | 'text'; value: string };
type CallProps = {
  isAuthorized?: boolean;
  contractId: string;
  functionName: string;
  args: readonly Argument[];
};

const Call = ({ isAuthorized = false, contractId, functionName, args }: CallProps) => (
  <VStack padding="sp16" spacing="sp12">
    <Text variant="body-sm" color="contentSecondary">
      <Translation id={`${texts}.${isAuthorized ? 'contractInYourName' : 'contract'}`} />
    </Text>
    <AddressGrid variant="body-md-strong" address={contractId} />
    <ForeignText isWhole before={<Translation id={`${texts}.calls`} />}>
      {functionName}
    </ForeignText>
    {args.map(({ kind, value }, place) =>
      kind === 'text' ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: a call may take one value twice
        <ForeignText key={place} isWhole>
          {value}
        </ForeignText>
      ) : (
        // biome-ignore lint/suspicious/noArrayIndexKey: a call may take one value twice
        <AddressGrid key={place} address={value} />
      ),
    )}
  </VStack>
);

const toKey = ({ contractId, functionName, args }: CallProps) =>
  JSON.stringify([contractId, functionName, args]);

/**
 * The call of a contract on Stellar, and all that the signature lets it call in turn: the latter is where coins go.
 * The bytes say so, also while no scan service answers.
 */
export function SignedContractCall({ envelope }: { envelope: string }) {
  const { data: call } = useQuery({
    queryKey: ['stellar-contract-call', envelope],
    queryFn: async () => (await loadStellarLibrary()).decodeSorobanInvocation(envelope) ?? null,
    staleTime: Number.POSITIVE_INFINITY,
    meta: { silent: true },
  });
  if (!call) return null;
  // The call itself is mostly allowed by name as well.
  const others = call.authorizedCalls.filter((one) => toKey(one) !== toKey(call));
  return (
    <VStack spacing="sp8">
      <SectionHeader title={<Translation id={`${texts}.whatIsSigned`} />} />
      <RowsCard testID="@connect-popup/contract-call">
        <Call {...call} />
        {others.map((authorized, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one call may be allowed twice
          <Call key={place} {...authorized} isAuthorized />
        ))}
      </RowsCard>
    </VStack>
  );
}

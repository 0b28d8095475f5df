import { selectAccountByKey } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import {
  BottomSheetModal,
  Card,
  HStack,
  PressableOpacity,
  ProgressBar,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation, useIntl } from '@velto-native/intl';
import type { ReactNode } from 'react';

type ResourceProps = { label: ReactNode; available: number; total: number };

/** What is left of an allowance. */
export function Resource({ label, available, total }: ResourceProps) {
  const { formatNumber } = useIntl();
  return (
    <VStack spacing="sp8">
      <HStack justifyContent="space-between" alignItems="center" spacing="sp12">
        <HStack alignItems="center" spacing="sp4" flexShrink={1}>
          <Text variant="body-sm" style={{ flexShrink: 1 }}>
            {label}
          </Text>
          <Icon name="info" size="medium" color="contentSecondary" />
        </HStack>
        <Text variant="body-sm" color="contentSecondary">
          {`${formatNumber(available)} / ${formatNumber(total)}`}
        </Text>
      </HStack>
      <ProgressBar value={available} max={total} />
    </VStack>
  );
}

type ResourceInfoItemProps = { label: ReactNode; description: ReactNode };

export const ResourceInfoItem = ({ label, description }: ResourceInfoItemProps) => (
  <VStack spacing="sp4">
    <Text variant="headline-sm">{label}</Text>
    <Text variant="body-sm" color="contentSecondary">
      {description}
    </Text>
  </VStack>
);

const toCount = (value: unknown): number => (typeof value === 'number' && value > 0 ? value : 0);

/** Payments on Tron are free as long as these last. */
export function TronResources({ accountKey }: { accountKey: AccountKey }) {
  const { bottomSheetRef, openModal } = useBottomSheetModal();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  if (account?.networkType !== 'tron' || !account.misc.tronResources) return null;
  const resources = account.misc.tronResources;
  const [bandwidth, energy] = [
    {
      available:
        toCount(resources.availableFreeBandwidth) + toCount(resources.availableStakedBandwidth),
      total: toCount(resources.totalFreeBandwidth) + toCount(resources.totalStakedBandwidth),
    },
    { available: toCount(resources.availableEnergy), total: toCount(resources.totalEnergy) },
  ] as const;
  return (
    <>
      <PressableOpacity
        accessibilityRole="button"
        onPress={openModal}
        testID="@account-detail/tron-resources"
      >
        <Card>
          <VStack spacing="sp16">
            <Resource
              label={<Translation id="moduleAccounts.tronResources.bandwidth.label" />}
              {...bandwidth}
            />
            <Resource
              label={<Translation id="moduleAccounts.tronResources.energy.label" />}
              {...energy}
            />
          </VStack>
        </Card>
      </PressableOpacity>
      <BottomSheetModal
        ref={bottomSheetRef}
        title={<Translation id="moduleAccounts.tronResources.title" />}
      >
        <VStack spacing="sp24">
          {(['bandwidth', 'energy'] as const).map((id) => (
            <ResourceInfoItem
              key={id}
              label={<Translation id={`moduleAccounts.tronResources.${id}.label`} />}
              description={<Translation id={`moduleAccounts.tronResources.${id}.description`} />}
            />
          ))}
        </VStack>
      </BottomSheetModal>
    </>
  );
}

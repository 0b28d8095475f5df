import { getStakingProductId } from './records';
import { type StakingProductDescriptor, stakingProductDescriptorSchema } from './schemas';

type Parts = Omit<
  StakingProductDescriptor,
  'id' | 'asset' | 'providerId' | 'messageSystemFeatures'
> & {
  providerId: string;
  messageSystemFeatures: MessageSystemFeatures;
};

/** The switches of remote messages, by the operation that each turns off. */
export type MessageSystemFeatures = StakingProductDescriptor['messageSystemFeatures'];

/** All products are about the network's own coin. */
export function describeProduct(parts: Parts): StakingProductDescriptor {
  const asset = { kind: 'native' } as const;
  return stakingProductDescriptorSchema.parse({
    id: getStakingProductId({ ...parts, asset }),
    asset,
    ...parts,
  });
}

const manage = { access: 'manage' } as const;
const readOnly = { access: 'read-only' } as const;
/** What the phone shows and leaves to the desktop app, and what neither of them changes. */
export const platforms = {
  managed: { desktop: manage, mobile: manage },
  managedOnDesktop: { desktop: manage, mobile: readOnly },
  shown: { desktop: readOnly, mobile: readOnly },
};

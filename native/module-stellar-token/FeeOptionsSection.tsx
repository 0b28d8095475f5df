import { FeesContent } from '@velto-native/transaction-management';
import type { ComponentProps } from 'react';

type FeeOptionsSectionProps = Omit<ComponentProps<typeof FeesContent>, 'networkType'>;

export const FeeOptionsSection = (props: FeeOptionsSectionProps) => (
  <FeesContent {...props} networkType="stellar" />
);

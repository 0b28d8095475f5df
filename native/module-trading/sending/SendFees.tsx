import { SectionHeader, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { FeesContent } from '@velto-native/transaction-management';
import { getTradingFormDraftFeeLimit } from '../transaction/tradeForm';
import type { useSendFees } from './useSendFees';
import type { SendSide } from './useSendSide';

const NO_OWN_FEE = {
  feePerUnit: '',
  feeLimit: '',
  maxFeePerGas: undefined,
  maxPriorityFeePerGas: undefined,
};

type SendFeesProps = {
  side: SendSide;
  fees: ReturnType<typeof useSendFees>;
  /** The fee of a contract's call is known exactly only once the order is made. */
  isAtMost?: boolean;
};

export const SendFees = ({
  side: { account },
  fees: { feeLevels, areFeesLoading, formState, selectedFee, chooseFee },
  isAtMost = false,
}: SendFeesProps) => (
  <VStack spacing="sp8">
    <SectionHeader
      title={<Translation id={`moduleTrading.sending.${isAtMost ? 'feeAtMost' : 'fee'}`} />}
    />
    <FeesContent
      accountKey={account.key}
      symbol={account.symbol}
      feeLevels={feeLevels}
      areFeesLoading={areFeesLoading}
      selectedFeeLevel={selectedFee}
      formDraft={formState}
      onSelectedFeeLevel={(level) => chooseFee({ selectedFee: level, ...NO_OWN_FEE })}
      onCustomFeeSet={(values) =>
        chooseFee({
          selectedFee: 'custom',
          feePerUnit: values.customMaxFeePerGas || values.customFeePerUnit,
          feeLimit: getTradingFormDraftFeeLimit({
            networkType: account.networkType,
            fee: '',
            feeLimit: values.customFeeLimit,
          }),
          maxFeePerGas: values.customMaxFeePerGas || undefined,
          maxPriorityFeePerGas: values.customMaxPriorityFeePerGas || undefined,
        })
      }
    />
  </VStack>
);

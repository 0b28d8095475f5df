import { BannerFull, Card, ListItemSkeleton } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';

type Props = { isLoading: boolean; onRetry: () => void };

/** Stands in the place of a vault that is not read yet, or can't be. */
export const VaultMissing = ({ isLoading, onRetry }: Props) => (
  <Screen header={<ScreenHeader />}>
    {isLoading ? (
      <Card noPadding>
        <ListItemSkeleton />
      </Card>
    ) : (
      <BannerFull
        intent="warning"
        title={<Translation id="earn.vaultDetail.missing.title" />}
        description={<Translation id="earn.vaultDetail.missing.description" />}
        primaryButtonLabel={<Translation id="generic.buttons.tryAgain" />}
        onPressPrimaryButton={onRetry}
        testID="@earn/vault-detail/missing"
      />
    )}
  </Screen>
);

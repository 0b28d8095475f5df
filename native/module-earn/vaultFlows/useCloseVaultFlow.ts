import { useNavigation } from '@react-navigation/native';
import type { YieldSession } from '@velto-common/earn';

/**
 * Closes a flow with the pages that led to it. Where a permission is taken back, a deposit may lie below: that one goes on.
 */
export function useCloseVaultFlow(session: YieldSession | undefined): () => void {
  const navigation = useNavigation();
  const isAbove = session?.flowType === 'revoke';
  return () => ((!isAbove && navigation.getParent()) || navigation).goBack();
}

import { accountsActions, selectAccountByKey } from '@velto-common/accounts';
import { type RootState, useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { selectIsVeltoSyncEnabled, selectVeltoSyncInteraction } from '@velto-common/velto-sync';
import type { AccountKey } from '@velto-common/wallet-types';
import { parseAccountKey } from '@velto-common/wallet-utils';
import {
  AccountLabelFieldHint,
  selectAccountLabel,
  selectIsLabellingAllowed,
  useAccountLabelForm,
} from '@velto-native/accounts';
import {
  BottomSheetModal,
  Button,
  IconButton,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Form, TextInputField } from '@velto-native/forms';
import { useIsThere } from '@velto-native/hooks';
import { Translation, useTranslate } from '@velto-native/intl';
import {
  injectUpdateAccountLabel,
  useSyncLabelForm,
  useTurnOnVeltoSyncGuard,
  useVeltoSyncErrorHandler,
} from '@velto-native/velto-sync';
import { useStore } from 'react-redux';

const toValues = (label: string | null) => ({ accountLabel: label ?? '' });

/** The newest name of each account: an older one may still wait for a slow server. */
const newestNames = new Map<AccountKey, string>();

type AccountRenameFormProps = { accountKey: AccountKey; onSubmit: () => void };

function AccountRenameForm({ accountKey, onSubmit }: AccountRenameFormProps) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const { getState } = useStore<RootState>();
  const { updateAccountLabel } = useServices(injectUpdateAccountLabel);
  const { handleVeltoSyncError } = useVeltoSyncErrorHandler();
  const { accountDescriptor, networkSymbol, deviceStaticSessionId } = parseAccountKey(accountKey);
  const label = useSelector((state) =>
    selectAccountLabel(state, deviceStaticSessionId, accountDescriptor, networkSymbol),
  );
  const form = useAccountLabelForm(label ?? '');
  useSyncLabelForm({ form, label, getResetValues: toValues });

  const isThere = useIsThere();
  const rename = form.handleSubmit(async ({ accountLabel }) => {
    newestNames.set(accountKey, accountLabel);
    if (selectVeltoSyncInteraction(getState(), deviceStaticSessionId) === null) {
      const written = await updateAccountLabel({
        deviceStaticSessionId,
        accountKey,
        label: accountLabel,
      });
      // The sheet stays, and with it what was typed. With syncing switched off meanwhile, the name is for this phone.
      const isWanted =
        selectIsVeltoSyncEnabled(getState()) && !!selectAccountByKey(getState(), accountKey);
      if (!written.success && isWanted) return handleVeltoSyncError(written.error);
    }
    // Kept here as well: whoever switches the syncing off keeps the names that he gave on this phone.
    const account = selectAccountByKey(getState(), accountKey);
    if (account && newestNames.get(accountKey) === accountLabel)
      dispatch(accountsActions.updateAccount({ ...account, accountLabel }));
    // Another name may be typed by now, in the same sheet.
    if (isThere.current) onSubmit();
  });
  return (
    <Form form={form}>
      <VStack spacing="sp16">
        <VStack spacing="sp8">
          <TextInputField
            name="accountLabel"
            label={translate('moduleAccountManagement.accountSettingsScreen.renameForm.label')}
            autoFocus
            onSubmitEditing={rename}
            testID="@account-detail/settings/rename-input"
          />
          <AccountLabelFieldHint formControl={form.control} />
        </VStack>
        <Button
          isFullWidth
          isLoading={form.formState.isSubmitting}
          isDisabled={form.formState.isSubmitting}
          onPress={rename}
          testID="@account-detail/settings/rename-submit"
        >
          <Translation id="moduleAccountManagement.accountSettingsScreen.renameForm.submit" />
        </Button>
      </VStack>
    </Form>
  );
}

export function AccountRenameButton({ accountKey }: { accountKey: AccountKey }) {
  const { translate } = useTranslate();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const isLabellingAllowed = useSelector(selectIsLabellingAllowed);
  const { handleAddLabel, isInProgress } = useTurnOnVeltoSyncGuard({ canStayHere: true });
  const title = 'moduleAccountManagement.accountSettingsScreen.renameForm.title';
  return (
    <>
      <IconButton
        iconName="pencilSimple"
        intent="neutral"
        priority="secondary"
        size="medium"
        accessibilityLabel={translate(title)}
        isLoading={isInProgress}
        onPress={() => (isLabellingAllowed ? handleAddLabel(openModal) : openModal())}
        testID="@account-detail/settings/edit-button"
      />
      <BottomSheetModal ref={bottomSheetRef} title={<Translation id={title} />}>
        <AccountRenameForm accountKey={accountKey} onSubmit={closeModal} />
      </BottomSheetModal>
    </>
  );
}

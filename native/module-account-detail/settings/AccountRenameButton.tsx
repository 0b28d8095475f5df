import { accountsActions, selectAccountByKey } from '@velto-common/accounts';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { AccountLabelFieldHint, useAccountLabelForm } from '@velto-native/accounts';
import {
  BottomSheetModal,
  Button,
  IconButton,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Form, TextInputField } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';

type AccountRenameFormProps = { accountKey: AccountKey; onSubmit: () => void };

function AccountRenameForm({ accountKey, onSubmit }: AccountRenameFormProps) {
  const dispatch = useDispatch();
  const { translate } = useTranslate();
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const form = useAccountLabelForm(account?.accountLabel ?? '');
  const rename = form.handleSubmit(({ accountLabel }) => {
    if (account) dispatch(accountsActions.updateAccount({ ...account, accountLabel }));
    onSubmit();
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
        <Button isFullWidth onPress={rename} testID="@account-detail/settings/rename-submit">
          <Translation id="moduleAccountManagement.accountSettingsScreen.renameForm.submit" />
        </Button>
      </VStack>
    </Form>
  );
}

export function AccountRenameButton({ accountKey }: { accountKey: AccountKey }) {
  const { translate } = useTranslate();
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const title = 'moduleAccountManagement.accountSettingsScreen.renameForm.title';
  return (
    <>
      <IconButton
        iconName="pencilSimple"
        intent="neutral"
        priority="secondary"
        size="medium"
        accessibilityLabel={translate(title)}
        onPress={openModal}
        testID="@account-detail/settings/edit-button"
      />
      <BottomSheetModal ref={bottomSheetRef} title={<Translation id={title} />}>
        <AccountRenameForm accountKey={accountKey} onSubmit={closeModal} />
      </BottomSheetModal>
    </>
  );
}

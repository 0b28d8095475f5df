import { useSelector } from '@velto-common/redux-utils';
import { selectIsLabellingAllowed } from '@velto-native/accounts';
import { EditableLabelLayout, LabelEditForm } from '@velto-native/velto-sync';

type SendFormLabelEditableProps = { label: string; onLabelChange: (label: string) => void };

/** What a payment is for. It is written once the payment is out. */
export function SendFormLabelEditable({ label, onLabelChange }: SendFormLabelEditableProps) {
  if (!useSelector(selectIsLabellingAllowed)) return null;
  return (
    <EditableLabelLayout label={label}>
      {({ onClose }) => (
        <LabelEditForm
          label={label}
          onSubmit={(text) => {
            onLabelChange(text);
            onClose();
          }}
        />
      )}
    </EditableLabelLayout>
  );
}

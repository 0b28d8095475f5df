import { Translation } from '@velto-native/intl';
import {
  type CloseActionType,
  ScreenHeader,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';

type AccountImportScreenHeaderProps = { closeActionType?: CloseActionType };

export function AccountImportScreenHeader({
  closeActionType = 'close',
}: AccountImportScreenHeaderProps) {
  const leave = useNavigateToInitialScreen();
  return (
    <ScreenHeader
      title={<Translation id="moduleAccountImport.title" />}
      closeActionType={closeActionType}
      closeAction={closeActionType === 'close' ? leave : undefined}
    />
  );
}

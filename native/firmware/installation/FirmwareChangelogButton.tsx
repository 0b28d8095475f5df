import { selectSelectedDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  BottomSheetModal,
  BulletList,
  BulletListItem,
  Button,
  Text,
  TextButton,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { getOfferedRelease } from '@velto-native/device';
import { Translation } from '@velto-native/intl';

/** The maker writes one change a line, with a mark before it. */
export const readChangelog = (text: string): string[] =>
  text
    .split('\n')
    .map((line) => line.replace(/^\s*[*-]\s*/, '').trim())
    .filter(Boolean);

function FirmwareChangelog({ onClose }: { onClose: () => void }) {
  const release = useSelector((state) => getOfferedRelease(selectSelectedDevice(state))?.release);
  const changes = readChangelog(release?.changelog ?? '');
  return (
    <VStack spacing="sp24">
      {changes.length ? (
        <BulletList spacing="sp8">
          {changes.map((change) => (
            <BulletListItem key={change}>{change}</BulletListItem>
          ))}
        </BulletList>
      ) : (
        <Text color="contentSecondary">
          <Translation id="firmware.changelog.unknown" />
        </Text>
      )}
      <Button onPress={onClose}>
        <Translation id="generic.buttons.gotIt" />
      </Button>
    </VStack>
  );
}

export function FirmwareChangelogButton() {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  return (
    <>
      <TextButton
        size="small"
        intent="neutral"
        priority="secondary"
        isUnderlined
        iconLeft="question"
        onPress={openModal}
      >
        <Translation id="firmware.changelog.button" />
      </TextButton>
      <BottomSheetModal ref={bottomSheetRef} title={<Translation id="firmware.changelog.title" />}>
        <FirmwareChangelog onClose={closeModal} />
      </BottomSheetModal>
    </>
  );
}

import {
  BulletList,
  BulletListItem,
  IconList,
  IconListTextItem,
  Text,
  VStack,
} from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';

export const UnacquiredDeviceModalAppendix = () => (
  <BulletList textColor="contentSecondary" spacing="sp8">
    <BulletListItem>
      <Translation id="moduleDevice.unacquiredDeviceModal.appendix.bullet1" />
    </BulletListItem>
    <BulletListItem>
      <Translation id="moduleDevice.unacquiredDeviceModal.appendix.bullet2" />
    </BulletListItem>
  </BulletList>
);

const Title = ({ id }: { id: TranslationKey }) => (
  <Text variant="body-sm-strong">
    <Translation id={id} />
  </Text>
);

const updateSteps = [
  'moduleDevice.incompatibleFirmwareModalAppendix.lines.1',
  'moduleDevice.incompatibleFirmwareModalAppendix.lines.2',
  'moduleDevice.incompatibleFirmwareModalAppendix.lines.3',
] as const;

export const IncompatibleFirmwareModalAppendix = () => (
  <VStack spacing="sp8">
    <Title id="moduleDevice.incompatibleFirmwareModalAppendix.title" />
    {updateSteps.map((id) => (
      <Text key={id} color="contentSecondary">
        <Translation id={id} />
      </Text>
    ))}
  </VStack>
);

export const UninitializedDeviceModalAppendix = () => (
  <VStack spacing="sp16">
    <Title id="moduleDevice.noSeedModal.appendix.title" />
    <IconList>
      <IconListTextItem icon={1}>
        <Translation id="moduleDevice.noSeedModal.appendix.lines.1" />
      </IconListTextItem>
      <IconListTextItem icon={2}>
        <Translation id="moduleDevice.noSeedModal.appendix.lines.2" />
      </IconListTextItem>
      <IconListTextItem icon="checkCircle" intent="brand">
        <Translation id="moduleDevice.noSeedModal.appendix.lines.3" />
      </IconListTextItem>
    </IconList>
  </VStack>
);

import {
  BottomSheetModal,
  Button,
  IconList,
  IconListTextItem,
  Text,
  TextButton,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { useEffect, useState } from 'react';
import type { useReportInstallation } from './useReportInstallation';

/** The longest step of an installation that goes well takes half of it. */
const STUCK_AFTER_MS = 90_000;

const TIPS = [
  { id: 'wait', icon: 'clock' },
  { id: 'reconnect', icon: 'plugs' },
  { id: 'again', icon: 'arrowsClockwise' },
] as const;

type Props = {
  /** Anything new here means that the installation goes on. */
  signOfLife: unknown;
  report: ReturnType<typeof useReportInstallation>['stuck'];
};

/** First whether it is stuck at all, then what to do about it. */
export function StuckHelp({ signOfLife, report }: Props) {
  const [isOffered, setIsOffered] = useState(false);
  const [isSure, setIsSure] = useState(false);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each sign of life starts the wait anew
  useEffect(() => {
    setIsOffered(false);
    const timer = setTimeout(() => {
      setIsOffered(true);
      report('buttonVisible');
    }, STUCK_AFTER_MS);
    return () => clearTimeout(timer);
  }, [signOfLife, report]);
  if (!isOffered) return null;
  const open = () => {
    setIsSure(false);
    openModal();
    report('modalPart1');
  };
  const goOn = () => {
    setIsSure(true);
    report('modalPart2');
  };
  return (
    <>
      <TextButton size="small" onPress={open} testID="@firmware/stuck">
        <Translation id="firmware.stuck.button" />
      </TextButton>
      <BottomSheetModal ref={bottomSheetRef} title={<Translation id="firmware.stuck.title" />}>
        <VStack spacing="sp24">
          {isSure ? (
            <IconList>
              {TIPS.map(({ id, icon }) => (
                <IconListTextItem key={id} icon={icon}>
                  <Translation id={`firmware.stuck.tips.${id}`} />
                </IconListTextItem>
              ))}
            </IconList>
          ) : (
            <Text color="contentSecondary">
              <Translation id="firmware.stuck.question" />
            </Text>
          )}
          <Button onPress={isSure ? closeModal : goOn}>
            <Translation id={isSure ? 'generic.buttons.gotIt' : 'firmware.stuck.next'} />
          </Button>
        </VStack>
      </BottomSheetModal>
    </>
  );
}

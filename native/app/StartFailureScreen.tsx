import { Box, Button, PictogramTitleHeader, Text, VStack } from '@velto-native/atoms';
import { Translation, type TranslationKey } from '@velto-native/intl';
import { StorageError, type StorageFault } from '@velto-native/storage';
import { useNativeStyles } from '@velto-native/theme';
import { reloadAppAsync } from 'expo';
import { hideAsync as hideSplashScreen } from 'expo-splash-screen';
import { atom } from 'jotai';
import { type ReactNode, useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Why the app could not start; set by who starts it. */
export const startFailureAtom = atom<Error | undefined>(undefined);

const reasons: Record<StorageFault, TranslationKey> = {
  noKey: 'appShell.startFailure.noKey',
  wrongKey: 'appShell.startFailure.wrongKey',
  unavailable: 'appShell.startFailure.unavailable',
};

type DeadEndProps = { title: ReactNode; subtitle: ReactNode; children?: ReactNode };

/** For when no other screen can be shown: says what happened and offers a fresh start. */
export function DeadEndScreen({ title, subtitle, children }: DeadEndProps) {
  const { colors, spacings } = useNativeStyles().utils;
  const { top, bottom } = useSafeAreaInsets();
  useEffect(() => {
    hideSplashScreen();
  }, []);
  return (
    <Box
      flex={1}
      style={{
        backgroundColor: colors.surfaceFillPage,
        paddingTop: top,
        paddingBottom: bottom + spacings.sp16,
      }}
    >
      <ScrollView
        contentContainerStyle={{
          flexGrow: 1,
          justifyContent: 'center',
          padding: spacings.sp24,
          gap: spacings.sp16,
        }}
      >
        <PictogramTitleHeader variant="warning" title={title} subtitle={subtitle} />
        {children}
      </ScrollView>
      <VStack paddingHorizontal="sp16">
        <Button isFullWidth onPress={() => reloadAppAsync()} testID="@start-failure/retry">
          <Translation id="appShell.startFailure.retry" />
        </Button>
      </VStack>
    </Box>
  );
}

export const StartFailureScreen = ({ error }: { error: Error }) => (
  <DeadEndScreen
    title={<Translation id="appShell.startFailure.title" />}
    subtitle={
      <Translation id={reasons[error instanceof StorageError ? error.fault : 'unavailable']} />
    }
  >
    <Text color="contentSecondary" textAlign="center">
      <Translation id="appShell.startFailure.coinsAreSafe" />
    </Text>
  </DeadEndScreen>
);

import { NavigationIndependentTree } from '@react-navigation/native';
import { Box } from '@velto-native/atoms';
import { ScreenHeader } from '@velto-native/navigation';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Gallery } from './gallery/Gallery';
import { Surroundings } from './gallery/surroundings';

/** The gallery has a state of its own: nothing that is tried there reaches the app. */
export const ComponentGalleryScreen = () => (
  <Box flex={1} paddingTop={useSafeAreaInsets().top}>
    <ScreenHeader title="Component Demo" />
    <NavigationIndependentTree>
      <Surroundings>
        <Gallery />
      </Surroundings>
    </NavigationIndependentTree>
  </Box>
);

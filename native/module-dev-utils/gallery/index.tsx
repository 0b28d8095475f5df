import { registerRootComponent } from 'expo';
import { Gallery } from './Gallery';
import { Surroundings } from './surroundings';

/** In place of the app: nothing of it is started. */
export const startGallery = () =>
  registerRootComponent(() => (
    <Surroundings>
      <Gallery />
    </Surroundings>
  ));

import { Translation } from '@velto-native/intl';
import { Screen, ScreenHeader } from '@velto-native/navigation';
import { useEffect } from 'react';
import { GeneralAlert } from '../atoms';

/** A preview has nothing to show to those who come by a way that leads past the form. */
export function TradingPreviewErrorScreen({ screenName }: { screenName: string }) {
  useEffect(() => {
    console.error(`${screenName}: No quote or providerMetadata specified`);
  }, [screenName]);
  return (
    <Screen header={<ScreenHeader closeActionType="back" />}>
      <GeneralAlert text={<Translation id="generic.unknownError" />} />
    </Screen>
  );
}

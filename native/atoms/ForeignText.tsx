import { spellUnseenSigns } from '@korvel/utils';
import { Translation } from '@velto-native/intl';
import type { ReactNode } from 'react';
import { BlurUrls } from './BlurUrls';
import { Text, type TextProps } from './Text';

type ForeignTextProps = Pick<TextProps, 'testID'> & {
  /** The app's own words before the quote. */
  before?: ReactNode;
  children: string;
  /** What is signed has to be read in full; of the rest three lines are enough. */
  isWhole?: boolean;
};

/** More than three lines hold: whole books only make the screen slow. */
const LONGEST = 500;

/** Words of a stranger: introduced, quoted and quiet. They never are a title, a button or a banner. */
export const ForeignText = ({ before, children, isWhole = false, testID }: ForeignTextProps) => (
  <Text
    variant="body-sm"
    color="contentSecondary"
    numberOfLines={isWhole ? undefined : 3}
    testID={testID}
  >
    <Translation
      id={before === undefined ? 'generic.quoted' : 'generic.introduced'}
      values={{
        before,
        text: isWhole ? (
          spellUnseenSigns(children)
        ) : (
          // Lines of its own would look like words of this app.
          <BlurUrls
            variant="body-sm"
            color="contentSecondary"
            text={spellUnseenSigns(children.slice(0, LONGEST).replaceAll(/\s+/g, ' '))}
          />
        ),
      }}
    />
  </Text>
);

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

/** Words of a stranger: introduced, quoted and quiet. They never are a title, a button or a banner. */
export const ForeignText = ({ before, children, isWhole = false, testID }: ForeignTextProps) => (
  <Text
    variant="body-sm"
    color="contentSecondary"
    numberOfLines={isWhole ? undefined : 3}
    testID={testID}
  >
    {before !== undefined && <>{before} </>}
    {'“'}
    {isWhole ? children : <BlurUrls variant="body-sm" color="contentSecondary" text={children} />}
    {'”'}
  </Text>
);

import { useReadingScale } from '@velto-native/theme';
import type { ReactNode } from 'react';
import { HStack, type StackProps, VStack } from './Box';

/** Below this width a name would be broken into pieces. */
const LEAST_NAME_WIDTH = 88;

type ListRowProps = Omit<StackProps, 'children'> & {
  icon?: ReactNode;
  /** What the row is about. */
  children: ReactNode;
  /** Its amounts: at the end of the row or, when the text is large, on a line of their own. */
  trailing?: ReactNode;
};

/** A row of a list that holds at any text size. */
export function ListRow({ icon, children, trailing, ...props }: ListRowProps) {
  const scale = useReadingScale();
  return (
    <HStack alignItems="center" spacing="sp12" {...props}>
      {icon}
      <HStack flex={1} flexWrap="wrap" alignItems="center" style={{ columnGap: 12, rowGap: 4 }}>
        <VStack
          flexGrow={1}
          flexShrink={1}
          spacing="sp2"
          style={{ flexBasis: LEAST_NAME_WIDTH * scale }}
        >
          {children}
        </VStack>
        {trailing !== undefined && (
          <VStack
            alignItems="flex-end"
            spacing="sp2"
            style={{ marginLeft: 'auto', maxWidth: '100%' }}
          >
            {trailing}
          </VStack>
        )}
      </HStack>
    </HStack>
  );
}

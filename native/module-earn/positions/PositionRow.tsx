import { ListRow, PressableOpacity } from '@velto-native/atoms';
import { useIsTextLarge } from '@velto-native/theme';
import type { ReactNode } from 'react';

type PositionRowProps = {
  picture: ReactNode;
  title: ReactNode;
  note?: ReactNode;
  /** The value leads, since different coins stand below each other. */
  value: ReactNode;
  amount?: ReactNode;
  onPress: () => void;
  testID?: string;
};

export function PositionRow({
  picture,
  title,
  note,
  value,
  amount,
  onPress,
  testID,
}: PositionRowProps) {
  const isTextLarge = useIsTextLarge();
  return (
    <PressableOpacity accessibilityRole="button" onPress={onPress} testID={testID}>
      <ListRow
        paddingHorizontal="sp16"
        paddingVertical="sp12"
        icon={!isTextLarge && picture}
        trailing={
          <>
            {value}
            {amount}
          </>
        }
      >
        {title}
        {note}
      </ListRow>
    </PressableOpacity>
  );
}

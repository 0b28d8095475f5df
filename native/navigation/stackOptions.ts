/** The options of every stack: screens draw their own headers. */
export const stackNavigationOptionsConfig = {
  headerShown: false,
  gestureEnabled: true,
  animation: 'ios_from_right',
} as const;

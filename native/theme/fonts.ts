import Regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import SemiBold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf';

/** The families that the text styles name, for the loader of fonts. */
export const textFonts = { 'Inter-Regular': Regular, 'Inter-SemiBold': SemiBold };

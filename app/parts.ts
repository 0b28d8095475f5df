import type { AppParts } from '@velto-native/app';
import { standInParts } from './standInScreens';

/** The screens of all modules under their routes, and what lies over them. */
export const parts: AppParts = { ...standInParts };

export const nativeSpacings = {
  sp1: 1,
  sp2: 2,
  sp4: 4,
  sp6: 6,
  sp8: 8,
  sp10: 10,
  sp12: 12,
  sp16: 16,
  sp20: 20,
  sp24: 24,
  sp32: 32,
  sp40: 40,
  sp52: 52,
  sp56: 56,
  sp64: 64,
} as const;

export type SpacingToken = keyof typeof nativeSpacings;

export const radii = { r4: 4, r8: 8, r12: 12, r16: 16, r20: 20, round: 9999 } as const;

export type RadiusToken = keyof typeof radii;

export const borderWidths = { small: 1, large: 2 } as const;

// A family for each weight, and no `fontWeight` beside it: a phone would embolden the bold once more.
const regular = { fontFamily: 'Inter-Regular' };
const strong = { fontFamily: 'Inter-SemiBold' };

export const typographyStylesBase = {
  'headline-lg': { ...strong, fontSize: 34, lineHeight: 40, letterSpacing: -0.8 },
  'headline-md': { ...strong, fontSize: 24, lineHeight: 30, letterSpacing: -0.4 },
  'headline-sm': { ...strong, fontSize: 18, lineHeight: 24, letterSpacing: -0.2 },
  'body-md': { ...regular, fontSize: 16, lineHeight: 24, letterSpacing: 0 },
  'body-md-strong': { ...strong, fontSize: 16, lineHeight: 24, letterSpacing: 0 },
  'body-sm': { ...regular, fontSize: 14, lineHeight: 20, letterSpacing: 0 },
  'body-sm-strong': { ...strong, fontSize: 14, lineHeight: 20, letterSpacing: 0 },
  'body-xs': { ...regular, fontSize: 12, lineHeight: 16, letterSpacing: 0.1 },
} as const;

export type TypographyVariant = keyof typeof typographyStylesBase;

/** What lies over what. */
export const zIndices = {
  windowControls: 100,
  toast: 70,
  tooltip: 60,
  modalGuide: 51,
  guide: 50,
  guideButton: 49,
  discoveryProgress: 41,
  modal: 40,
  legacyModal: 39,
  popover: 35,
  draggableComponent: 30,
  navigationBar: 30,
  expandableNavigationHeader: 21,
  expandableNavigation: 20,
  pageHeader: 12,
  pageSubHeader: 11,
  stickyBar: 10,
  secondaryStickyBar: 9,
  labeling: 4,
  selectMenu: 3,
  onboardingForeground: 2,
  base: 1,
} as const;

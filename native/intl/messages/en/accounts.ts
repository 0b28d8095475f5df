export default {
  accountLabelFieldHint: { letterCount: '{current} of {max} letters' },
  missing: {
    title: 'This wallet isn’t on your phone now',
    subtitle: 'Connect its Korvel to see it again.',
  },
};

export default {
  accountLabelFieldHint: { letterCount: '{current} of {max} letters' },
};

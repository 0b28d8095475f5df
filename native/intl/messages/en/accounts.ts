export default {
  accountLabelFieldHint: { letterCount: '{current} of {max} letters' },
  missing: 'Connect the device, and you see it here again.',
};

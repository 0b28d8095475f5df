export default {
  addressCopied: 'Copied',
  pickImageButton: 'Pick a picture',
  pickImageError: 'There was no QR code to read. Try another picture.',
  deniedWarning: {
    title: 'The camera is off',
    description: 'Velto reads QR codes with it, and keeps no pictures.',
    grantPermissionButton: 'Open settings',
    browserHint: 'Allow the camera for this page in your browser, then open this again.',
  },
  missingCamera: {
    title: 'No camera here',
    description: 'Pick a picture of the code instead.',
  },
  cautionWarning: {
    title: 'Whoever has this key sees all of this account',
    subtitle:
      'They can follow its balance and every payment. They can’t spend. Show it only to those you trust.',
  },
  foreignKey:
    'Your Korvel has shown another key than this phone knows. Use neither, and write to our support.',
};

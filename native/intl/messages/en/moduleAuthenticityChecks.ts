export default {
  deviceCompromised: {
    title: 'Do not use this device',
    subtitle: {
      deviceId: 'It does not say which device it is. Every Korvel that we made does.',
      invariability:
        'It says that it is a device you know, but it is another one. Somebody may have swapped it.',
      fwRevision: 'Its firmware is not ours. Somebody could take the coins that it guards.',
      deviceAuthenticity:
        'It could not prove that we made it. Somebody could take the coins that it guards.',
      entropy:
        'Its wallet was not made by chance alone. Somebody may know the recovery words already.',
      entropyDiscovery:
        'Its wallet may not have been made by chance alone. Somebody may know the recovery words.',
    },
    advice: {
      unplug: 'Unplug it.',
      sendNothing: 'Send nothing to its addresses.',
      getHelp: 'Write to us: we help you to bring your coins to safety.',
    },
    supportButton: 'Get help',
  },
};

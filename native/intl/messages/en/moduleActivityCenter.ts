export default {
  title: 'Activity',
  tabs: { notifications: 'Payments', system: 'System', releaseNotes: 'News' },
  notifications: {
    received: 'Received',
    unseen: 'New',
    seen: 'Earlier',
    empty: {
      title: 'Nothing new',
      subtitle: 'Payments that come while Velto is open are listed here.',
    },
  },
  releaseNotes: {
    text: `# Velto {version}

## Your accounts in one place

- Velto finds the accounts of your Korvel on all coins that you switch on.
- Wallets can stay to look at when their device is gone.

## Yours alone

- Lock the app with your finger or face.
- Read your accounts from a server of your own.
- Suspicious payments are marked, so that you don’t copy their addresses.`,
  },
};

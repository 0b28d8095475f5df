export default {
  tabs: {
    home: 'Home',
    accounts: 'Accounts',
    trading: 'Trade',
    settings: 'Settings',
    earn: 'Earn',
  },
  offline: 'You are offline. Amounts may be out of date.',
  startFailure: {
    title: 'Velto cannot open your saved data',
    coinsAreSafe: 'Your coins are safe: their keys are on your device, not in this app.',
    noKey:
      'The phone does not hand out the key that the data is locked with. Unlock the phone, then try again.',
    wrongKey:
      'The data was locked with another key, as after moving to a new phone. If trying again does not help, install the app anew and connect your device: your accounts come back.',
    unavailable: 'The storage does not answer. Check that there is free space, then try again.',
    retry: 'Try again',
  },
  crash: {
    title: 'Something went wrong',
    description: 'Velto has stopped here. Nothing was sent that you have not confirmed.',
  },
};

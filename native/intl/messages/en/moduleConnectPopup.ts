export default {
  simulation: {
    simulationPoweredBy: 'Tried out by {provider}, nothing was sent yet',
    disclaimerOverride: 'I know the risk and go on.',
    unknownToken: 'Unknown token',
    callsItself: 'Calls itself',
    getNothing: 'You get nothing',
    nothingChanges: 'Nothing comes or goes',
    mayTake: 'Could take your {asset}',
    unavailable:
      'Nobody could try out what this would change. Sign it only if you trust whoever asks.',
    unreadable: 'What this would change can not be told.',
    unchecked: 'Nobody has checked whether this is dangerous.',
    risks: {
      theft: {
        title: 'This steals coins',
        description: 'Others have lost theirs to it. Nobody can bring them back.',
      },
      suspicious: {
        title: 'This looks dangerous',
        description: 'It does things that thieves do. Go on only if you know why.',
      },
      failure: {
        title: 'This would fail',
        description: 'The network would refuse it and keep the fee.',
      },
    },
  },
};

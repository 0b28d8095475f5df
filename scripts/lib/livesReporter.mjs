// Tells of each life as soon as it is over: one line of JSON, for `scripts/lives.mjs`.
export default class LivesReporter {
  onTestCaseResult(test) {
    const { state, errors = [] } = test.result();
    const reasons = errors.map(({ message }) => message);
    console.log(JSON.stringify({ life: test.name, state, reasons }));
  }
  onTestRunEnd(_modules, unhandled) {
    for (const { stack, message } of unhandled) console.error(stack ?? message);
  }
}

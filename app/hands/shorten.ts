import type { Life, Lived } from './life';

/** The same fault, whatever the amounts and names. */
const kindOf = (fault = '') => fault.replaceAll(/[\w.-]*\d[\w.-]*/g, '#').slice(0, 60);

/** All lives that lack one thing that happened, or was wanted. */
const leaveOutEach = ({ wants, steps, ...life }: Life): Life[] => [
  ...steps.map((one) => ({ ...life, wants, steps: steps.filter((other) => other !== one) })),
  ...(wants.length > 1 ? wants : []).map((one) => ({
    ...life,
    wants: wants.filter((other) => other !== one),
    steps,
  })),
];

/** What both lives have. */
const combine = (a: Life, b: Life): Life => ({
  ...a,
  wants: a.wants.filter((one) => b.wants.includes(one)),
  steps: a.steps.filter((one) => b.steps.includes(one)),
});

/**
 * Leaves out what the fault doesn't need. A life takes a minute, so that several are tried at once, and one that shows
 * the fault by luck alone stays as it is.
 */
export async function shorten(
  life: Life,
  lived: Lived,
  liveAgain: (life: Life) => Promise<Lived>,
): Promise<Lived> {
  const kinds = lived.faults.map(kindOf);
  const hasFault = ({ faults }: Lived) => faults.some((one) => kinds.includes(kindOf(one)));
  const tries = await Promise.all(
    leaveOutEach(life).map(async (fewer) => ({ fewer, lived: await liveAgain(fewer) })),
  );
  const [first, ...others] = tries.filter((one) => hasFault(one.lived));
  if (!first) return lived;
  const fewest = others.reduce((rest, { fewer }) => combine(rest, fewer), first.fewer);
  if (!others.length || !fewest.wants.length) return first.lived;
  const last = await liveAgain(fewest);
  return hasFault(last) ? last : first.lived;
}

import { expect, it } from 'vitest';
import { judgeImport, readFloorPlan } from './imports.mjs';

const rooms = readFloorPlan(`
| room | purpose |
| \`packages/utils\` | small functions |
| \`packages/link\` | backends (door: utils) |
| \`common/state\` | state |
| \`native/module-home\` | screens |
| \`native/module-send\` | screens |
| \`app\` | all |
| \`simulators/device\` | a device |
`);

it.each([
  ['packages/link/a.ts', '@korvel/utils', undefined],
  ['packages/link/a.ts', './b', undefined],
  ['common/state/a.ts', '@korvel/link/utils', undefined],
  ['packages/link/a.test.ts', '@velto-simulators/device', undefined],
  ['app/a.ts', '@velto-native/module-home', undefined],
  ['packages/utils/a.ts', '@korvel/link', 'stands below'],
  ['common/state/a.ts', '@korvel/link/worker', 'past the door'],
  ['common/state/a.ts', '../other/b', 'climbs out'],
  ['common/state/a.ts', 'react-native', 'no screens'],
  ['packages/link/a.ts', 'react', 'neither React'],
  ['packages/link/a.ts', '@velto-simulators/device', 'only tests'],
  ['native/module-send/a.ts', '@velto-native/module-home', 'route name'],
  ['native/module-send/a.ts', '@velto-native/unknown', 'no line'],
])('%s importing %s', (file, specifier, fault) => {
  const answer = judgeImport({ file, specifier, rooms });
  if (fault) expect(answer).toContain(fault);
  else expect(answer).toBeUndefined();
});

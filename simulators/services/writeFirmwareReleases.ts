import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createFirmwareAssets, createReleaseConfig } from './firmwareReleases';

const folder = join(import.meta.dirname, '../../packages/connect-data/firmware');

function write(name: string, value: unknown) {
  // A version on one line, as the formatter has it.
  const text = JSON.stringify(value, null, 2).replace(
    /\[\s+(\d+),\s+(\d+),\s+(\d+)\s+\]/g,
    '[$1, $2, $3]',
  );
  writeFileSync(join(folder, name), `${text}\n`);
}

write('releases.json', createFirmwareAssets());
write('releaseConfig.json', createReleaseConfig());

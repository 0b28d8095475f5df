export type Permission = 'location' | 'scan' | 'connect' | 'bluetooth';

type System = { name: string; version?: string | null };

/** Before it had permissions for Bluetooth, Android took whoever scans for somebody who wants the place. */
const FIRST_ANDROID_WITH_OWN_PERMISSIONS = 12;

function getPermissions({ name, version }: System): Permission[] {
  if (name === 'ios') return ['bluetooth'];
  const hasOwn = Number.parseInt(version ?? '0', 10) >= FIRST_ANDROID_WITH_OWN_PERMISSIONS;
  return hasOwn ? ['scan', 'connect'] : ['location'];
}

export async function queryBluetoothPermission(
  system: System,
  ask: (permissions: Permission[]) => Promise<string[]>,
): Promise<string> {
  const [first = 'unavailable', ...others] = await ask(getPermissions(system));
  return others.every((answer) => answer === first) ? first : 'denied';
}

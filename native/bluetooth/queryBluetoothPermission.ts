type Permission = 'location' | 'scan' | 'connect';

/** Before it had permissions for Bluetooth, Android took whoever scans for somebody who wants the place. */
const FIRST_WITH_OWN_PERMISSIONS = 12;

export async function queryBluetoothPermission(
  systemVersion: string | null | undefined,
  ask: (permissions: Permission[]) => Promise<string[]>,
): Promise<string> {
  const hasOwn = Number.parseInt(systemVersion ?? '0', 10) >= FIRST_WITH_OWN_PERMISSIONS;
  const [first = 'unavailable', ...others] = await ask(hasOwn ? ['scan', 'connect'] : ['location']);
  return others.every((answer) => answer === first) ? first : 'denied';
}

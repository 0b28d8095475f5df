import { atom, useAtom } from 'jotai';

/** One for all headers: each main screen keeps its own, and shows the panel only while it is in front. */
const isDeviceManagerVisibleAtom = atom(false);

export function useDeviceManager() {
  const [isDeviceManagerVisible, setIsDeviceManagerVisible] = useAtom(isDeviceManagerVisibleAtom);
  return { isDeviceManagerVisible, setIsDeviceManagerVisible };
}

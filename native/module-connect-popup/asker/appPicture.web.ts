import type { ImageSource } from 'expo-image';
import { useEffect, useState } from 'react';
import { getProxiedPicture } from './imageProxy';

/** The picture of an app by way of the maker's proxy. A browser's pictures send no headers: this one is fetched. */
export function useAppPicture(src: string | undefined): ImageSource | undefined {
  const [found, setFound] = useState<{ src: string; uri: string }>();
  useEffect(() => {
    if (!src) return;
    let uri: string | undefined;
    let isWanted = true;
    const { uri: url, headers } = getProxiedPicture(src);
    const load = async () => {
      const response = await fetch(url, { headers });
      if (!response.ok) return;
      const blob = await response.blob();
      if (!isWanted) return;
      uri = URL.createObjectURL(blob);
      setFound({ src, uri });
    };
    load().catch(() => {}); // then the generic one stays
    return () => {
      isWanted = false;
      if (uri) URL.revokeObjectURL(uri);
    };
  }, [src]);
  return found && found.src === src ? { uri: found.uri } : undefined;
}

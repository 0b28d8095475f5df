import { useEffect } from 'react';

// A browser has no back button for what lies above a page: Escape takes its place. As on the phone,
// who came last is asked first.
const handlers: (() => boolean)[] = [];

function askHandlers(event: KeyboardEvent): void {
  if (event.key !== 'Escape') return;
  if ([...handlers].reverse().some((handle) => handle())) event.preventDefault();
}

export function useBackPress(isActive: boolean, onBack: () => boolean): void {
  useEffect(() => {
    if (!isActive) return;
    if (!handlers.length) window.addEventListener('keydown', askHandlers);
    handlers.push(onBack);
    return () => {
      handlers.splice(handlers.indexOf(onBack), 1);
      if (!handlers.length) window.removeEventListener('keydown', askHandlers);
    };
  }, [isActive, onBack]);
}

/** Makes a timer that keeps no process alive, and gives back what stops it. */
export function every(milliseconds: number, action: () => void): () => void {
  const timer = setInterval(action, milliseconds) as unknown as NodeJS.Timeout;
  timer.unref?.();
  return () => clearInterval(timer);
}

export function after(milliseconds: number, action: () => void): () => void {
  const stop = every(milliseconds, () => {
    stop();
    action();
  });
  return stop;
}

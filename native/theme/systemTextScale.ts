export const systemTextScale = (): number => 1;

export type Transport = { name: string };

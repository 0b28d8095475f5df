// Lists of which one broken entry must not cost the others.
import { captureException } from '@korvel/utils';
import type { ZodType, z } from 'zod';

/** The valid entries in their order, and what to call those that were dropped. */
export function keepValid<Schema extends ZodType>(
  entries: readonly unknown[],
  schema: Schema,
  labelKey: string,
): { valid: z.output<Schema>[]; dropped: string[] } {
  const valid: z.output<Schema>[] = [];
  const dropped: string[] = [];
  for (const [place, entry] of entries.entries()) {
    const { success, data } = schema.safeParse(entry);
    if (success) valid.push(data);
    else {
      const label = (entry as Record<string, unknown> | null)?.[labelKey];
      dropped.push(typeof label === 'string' ? label : `data[${place}]`);
    }
  }
  return { valid, dropped };
}

type Service = { name: string; what: string; baseUrl: () => Promise<string> };

const reported = new Set<string>();

/** Tells the maker that a worker has changed its answers, once for each run of the app. */
export async function reportDrift({ name, what, baseUrl }: Service, dropped: readonly string[]) {
  const key = dropped.join(', ');
  const mark = `${name}: ${key}`;
  if (!key || reported.has(mark)) return;
  reported.add(mark);
  captureException(new Error(`${what} no longer match the generated schemas: ${key}`), {
    tags: {
      'error.code': `${name}_schema_drift`,
      'error.source': await baseUrl(),
      'error.service': name,
    },
  });
}

type Field = { name: string; type: string };
export type TypedData = {
  types?: Record<string, Field[]>;
  primaryType?: string;
  domain?: Record<string, unknown>;
  message?: Record<string, unknown>;
};

const INDENT = '  ';

/** The standard's own types. A struct of such a name changes nothing of what is signed, only what would be read here. */
const PLAIN = /^(u?int\d+|bytes\d*|string|bool|address)$/;

/** A text with lines of its own could pass for other fields. */
const inOneLine = (text: string): string => text.replaceAll(/\r?\n/g, '↵').replaceAll(/\s+/g, ' ');

/** Lines for a value as its type says: what no type names isn't signed, and must not be read as if it were. */
function describe(
  types: Record<string, Field[]>,
  type: string,
  value: unknown,
  indent: string,
): string {
  const element = /^(.+)\[\d*\]$/.exec(type)?.[1];
  if (element && Array.isArray(value))
    return value
      .map(
        (item, place) =>
          `\n${indent}${place + 1}:${describe(types, element, item, indent + INDENT)}`,
      )
      .join('');
  const isStruct = !PLAIN.test(type) && Object.hasOwn(types, type);
  const fields = isStruct ? types[type] : undefined;
  // Structs may hold their own kind: where the message ends, so do the lines.
  if (!fields || value === undefined || value === null)
    return ` ${typeof value === 'object' ? JSON.stringify(value) : inOneLine(String(value))}`;
  const record = (value ?? {}) as Record<string, unknown>;
  return fields
    .map(
      (field) =>
        `\n${indent}${inOneLine(field.name)}:${describe(types, field.type, record[field.name], indent + INDENT)}`,
    )
    .join('');
}

/** All that a signature of typed data (EIP-712) covers, line for line, the message first. */
export function readTypedData({
  types = {},
  primaryType = '',
  domain,
  message,
}: TypedData): string {
  const signed = describe(types, primaryType, message, INDENT);
  const place = describe(types, 'EIP712Domain', domain, INDENT);
  return `${inOneLine(primaryType)}${signed}\n\nEIP712Domain${place}`;
}

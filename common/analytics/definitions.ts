// How an event is declared. Only its name is read at run time; the rest tells people when it is
// reported and lets the compiler refuse a wrong attribute.

type ChangelogEntry = { version: string; notes: string };

const SINCE_FIRST_RELEASE: ChangelogEntry[] = [{ version: '1.0.0', notes: 'added' }];

export type AttributeValue =
  string | number | boolean | readonly (string | number)[] | null | undefined;

export type AttributeDefinition<T extends AttributeValue = AttributeValue> = {
  description?: string;
  changelog: ChangelogEntry[];
  /** Never set: it carries the type of the attribute's values. */
  readonly valueType?: T;
};

type Attributes = Record<string, AttributeDefinition>;

type ValueOf<D> = D extends AttributeDefinition<infer T> ? T : never;
type OptionalKeys<A extends Attributes> = {
  [K in keyof A]: undefined extends ValueOf<A[K]> ? K : never;
}[keyof A];

export type PayloadOf<A extends Attributes> = {
  [K in Exclude<keyof A, OptionalKeys<A>>]: ValueOf<A[K]>;
} & { [K in OptionalKeys<A>]?: ValueOf<A[K]> };

/** An event's wire name, which remembers the payload that goes with it. */
export type EventName<Payload = unknown> = string & { readonly payloadType?: Payload };

export type AnalyticsEventDefinition<
  A extends Attributes = Attributes,
  Name extends string = string,
> = {
  name: Name & EventName<PayloadOf<A>>;
  descriptionTrigger: string;
  description?: string;
  changelog: ChangelogEntry[];
  attributes: A;
};

export const defineEvent = <Name extends string, A extends Attributes = Record<never, never>>(
  name: Name,
  descriptionTrigger: string,
  attributes: A = {} as A,
): AnalyticsEventDefinition<A, Name> => ({
  name,
  descriptionTrigger,
  changelog: SINCE_FIRST_RELEASE,
  attributes,
});

const attribute =
  <T extends AttributeValue>() =>
  (description?: string): AttributeDefinition<T> => ({
    description,
    changelog: SINCE_FIRST_RELEASE,
  });

export const text = attribute<string>();
export const count = attribute<number>();
export const flag = attribute<boolean>();
export const texts = attribute<readonly string[]>();
export const version = attribute<readonly number[]>();

export const oneOf = <const T extends readonly string[]>(
  ...values: T
): AttributeDefinition<T[number]> => attribute<T[number]>()(values.join(', '));

/** May be left out of a report. */
export const optional = <T extends AttributeValue>(
  definition: AttributeDefinition<T>,
): AttributeDefinition<T | undefined> => definition as AttributeDefinition<T | undefined>;

/** Null when the app has no value for it. */
export const orNull = <T extends AttributeValue>(
  definition: AttributeDefinition<T>,
): AttributeDefinition<T | null> => definition as AttributeDefinition<T | null>;

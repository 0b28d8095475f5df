import type { MessagesSchema } from '@korvel/messages';

type Messages = MessagesSchema.MessageType;
export type MessageName = keyof Messages & string;

/** A device's answer: which message it is, and its fields. */
export type Answer<Name extends MessageName = MessageName> = {
  [Type in Name]: { type: Type; message: Messages[Type] };
}[Name];

/** Sends one message and waits for one of the expected answers, with all prompts between them. */
export type TypedCall = <Name extends MessageName, Expected extends MessageName>(
  type: Name,
  expected: Expected | readonly Expected[],
  message?: Messages[Name],
) => Promise<Answer<Expected>>;

export interface DeviceCommands {
  typedCall: TypedCall;
}

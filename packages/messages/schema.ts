// A file of its own, so that only who asks for the types has them made.
export * as MessagesSchema from './generated/messagesSchema';

import type { MessagesSchema } from '@korvel/messages';

/** What a device tells about itself, as the library keeps it. */
export type Features = MessagesSchema.Features;

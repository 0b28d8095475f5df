/** From the worst to the best; the ids are what is sent. */
export const ratingOptions = [
  { id: 1, emoji: '😡' },
  { id: 2, emoji: '🙁' },
  { id: 3, emoji: '😐' },
  { id: 4, emoji: '🙂' },
  { id: 5, emoji: '😍' },
] as const;

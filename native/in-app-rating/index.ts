export { EmojiRatingOption } from './EmojiRatingOption';
export { ratingOptions } from './ratingOptions';
export { useInAppRating, useIsInAppRatingEnabled } from './useInAppRating';

export { EmojiRatingOption } from './EmojiRatingOption';
export { type Rating, RatingForm } from './RatingForm';
export { ratingOptions } from './ratingOptions';
export { useInAppRating, useIsInAppRatingEnabled } from './useInAppRating';

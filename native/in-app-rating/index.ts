export { type Rating, RatingForm } from './RatingForm';

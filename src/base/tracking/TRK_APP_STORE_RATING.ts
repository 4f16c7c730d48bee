/**
 * Names the analytics events of the rating flow, from the first question to submitted feedback.
 */
export const TRK_APP_STORE_RATING = Object.freeze({
  RatingStartAsk: 'Ratings pre-ask',
  RatingAsk: 'Ratings ask',
  RatingSubmitted: 'Rating submitted',
  RatingFeedbackStarted: 'Ratings feedback started',
  RatingFeedbackSubmitted: 'Ratings feedback submitted',
} as const);

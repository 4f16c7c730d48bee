/** For so many days after signing up a user is marked as new. */
export const NewUserCutoffDays = 7;

export const survey = () => ({
  /** How far it has come with the questionnaire: 1 when it was answered, 2 when its reward was taken. */
  survey: 0,
});

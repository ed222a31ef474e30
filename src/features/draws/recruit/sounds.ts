/** A drum rolls while light gathers; a token breaks; one card turns up, or ten. */
export const SOUND_GATHERING = 'ui/recruitGathering';
export const SOUND_OPENING = 'ui/recruitOpening';
export const SOUND_ONE_CARD = 'ui/recruitCard';
export const SOUND_TEN_CARDS = 'ui/recruitCards';

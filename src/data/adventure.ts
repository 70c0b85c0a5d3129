/** The game mode in which the levels of the office game's map are played. No menu lists it. */
export const ADVENTURE = 100;

/** Collider tags. Everything but `harmless` costs the calf, a drawn line too. */
export const Tag = { calf: 1, harmless: 2, bomb: 3, boulder: 4, shot: 5, drop: 6 } as const;

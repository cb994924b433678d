/** The kind of the repaired truck yard. Its row names the skills and the attribute that count on trucks. */
export const TRUCK_YARD = 10110012

/** The row of `Global` with the seconds that one advertisement takes off a job. */
export const SECONDS_PER_AD_SETTING = 43

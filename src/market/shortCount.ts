const MOST = 999

/** A count where its order of magnitude is enough. */
export const shortCount = (count: number | undefined): string => ((count ?? 0) > MOST ? `${MOST}+` : String(count ?? 0))

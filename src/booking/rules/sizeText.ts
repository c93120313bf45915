/** What is known of the size of a room: "120㎡ | 可容纳30人". */
export const sizeText = (area: number | undefined, persons: number | undefined): string =>
  [area && `${area}㎡`, persons && `可容纳${persons}人`].filter(Boolean).join(' | ')

/** What the texts say about whoever runs the app. */
export interface Operator {
  /** Full registered name. */
  company: string
  app: string
  phone: string
}

/** One paragraph, or one paragraph with an enumeration below it. Both carry their printed number, if they have one. */
export type LegalClause = string | { text: string; items: string[] }

interface LegalSection {
  heading: string
  clauses: LegalClause[]
}

export interface LegalText {
  title: string
  intro?: string[]
  sections: LegalSection[]
}

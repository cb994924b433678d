/** A mistake in the tables: where it stands, and the rule that it breaks. */
export interface Breach {
  table: string
  row: string
  /** With the way into lists and records, such as "cost[1].id". */
  field: string
  rule: string
}

/** One line of the benchmark's table. */
export interface Measurement {
  what: string
  value: number
  /** `×` is a ratio to a yardstick of the same run. */
  unit: 'ms' | 's' | 'KiB' | 'MB' | '×'
  budget?: number
  remark?: string
}

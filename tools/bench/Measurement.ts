/** One line of the benchmark's table. */
export interface Measurement {
  what: string
  value: number
  unit: 'ms' | 's' | 'KiB' | 'MB'
  budget?: number
  remark?: string
}

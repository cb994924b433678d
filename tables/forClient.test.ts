/** Gift codes stay on the server. */
import { expect, test } from 'vitest'
import { allTables } from './allTables.ts'
import { forClient } from './forClient.ts'

test("of all gift codes, the client's tables hold only that of the community", () => {
  const published = JSON.stringify(forClient(allTables))
  const codes = Object.values(allTables.RedeemCode).map(row => row.code)
  expect(codes.filter(code => published.includes(code))).toEqual(['villagers'])
  expect(codes).toContain('welcomehome')
})

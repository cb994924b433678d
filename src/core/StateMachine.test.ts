/** Which assignments are reported. */
import { expect, test } from 'vitest'
import { StateMachine } from './StateMachine.ts'

test('every change is reported after it is stored, the first state too', () => {
  const machine = new StateMachine<number>()
  const changes: unknown[] = []
  machine.init(0, (from, to) => changes.push([from, to, machine.curState]))
  machine.curState = 0
  machine.curState = 1
  expect(changes).toEqual([
    [undefined, 0, 0],
    [0, 1, 1],
  ])
})

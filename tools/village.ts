/** `npm run village -- LEVEL [--account NAME] [--password WORD] [--data DIR]`: an account that was played to a level. */

import { randomBytes } from 'node:crypto'
import { parseArgs } from 'node:util'
import { SCProtos } from '../proto/generated/ProtoDefine.ts'
import { isWellFormed } from '../server/login/LoginService.ts'
import { REFUSALS } from '../tables/generated/Refusals.ts'
import { tables } from '../tables/tables.ts'
import { Door } from './client/Door.ts'
import { listen } from './client/listen.ts'
import { dataFolderOf } from './common/files.ts'
import { runTool, withProgress } from './common/runTool.ts'
import { daysToReach, SteadyPlayer } from './village/SteadyPlayer.ts'

await runTool(async () => {
  const text = { type: 'string' } as const
  const { values, positionals } = parseArgs({
    allowPositionals: true,
    options: { account: text, password: text, data: text },
  })
  const level = Number(positionals[0])
  if (!tables.Level[level]) throw new Error('Name a level: npm run village -- 15')
  const { account = `village${level}`, password = randomBytes(4).toString('hex') } = values

  if (!isWellFormed(account, password)) {
    throw new Error('An account is made of letters and digits, a password of 6 to 20 of them or of + - * . ? , ; _')
  }

  // It is played in the past, so that nothing in it is newer than the real clock.
  const mostDays = 2 * daysToReach(level) + 2
  const clock = { time: Math.floor(Date.now() / 1000) - (mostDays + 1) * 86400, now: () => clock.time }
  const server = await listen({ dataFolder: dataFolderOf(values.data), clock, isPast: true, passwordCost: undefined })
  try {
    const door = new Door(server.port, password)
    const refusal = await door.register(account)
    if (refusal === REFUSALS[SCProtos.RegisterAccount].nameTaken)
      throw new Error(`"${account}" is taken. Try --account NAME.`)
    if (refusal) throw new Error(`The server could not register "${account}".`)
    const player = new SteadyPlayer(await door.play(account), clock)
    await withProgress('Playing', player.playUntil(level, mostDays), () => `day ${Math.ceil(player.days)}`)
    const { level: reached, houseLevel, rows } = player.sight.standing
    console.log(
      `Level ${reached} after ${Math.ceil(player.days)} days: main house ${houseLevel}, ${rows.length} buildings.`,
    )
    console.log(`Log in as ${account} with the password ${password}`)
  } finally {
    await server.close()
  }
})

/** Stores a new role with what the tables give a beginner. */
import { SHOWN_VILLAGERS } from '../../rules/profile.ts'
import { START } from '../../tables/data/start.ts'
import type { Transaction } from '../game/Transaction.ts'
import type { Role, RoleRecord } from '../store/Role.ts'
import { WORLD } from '../store/Stored.ts'

/** All of one length, since the client joins two ids into the key of a chat. Lower ones are left to robots. */
const ROLE_IDS = { first: 100_001, last: 999_999 }
/** No rule limits the bag, but the record has to name its room. */
const BAG_ROOM = 2 ** 31 - 1

export function createRole(transaction: Transaction): Role {
  const { records } = transaction.surroundings
  const world = records.get('world', WORLD)!
  const id = world.lastRoleId ? world.lastRoleId + 1 : ROLE_IDS.first
  if (id > ROLE_IDS.last) throw new Error('All role ids are taken')
  world.lastRoleId = id

  const items = Object.fromEntries(START.items.map(item => [item.id, item.num]))
  const role: Role = { id, record: startRecord(id), items }
  records.set('role', id, role)
  // Its first day begins now, so the features have set it up before anybody looks.
  transaction.open(id)
  return role
}

function startRecord(id: number): RoleRecord {
  return {
    nickName: `${START.name}${id}`,
    sign: '',
    gender: 0,
    icon: START.icon,
    iconFrame: 0,
    level: START.level,
    exp: START.exp,
    areaId: 0,
    configId: 0,
    bag: BAG_ROOM,
    // Room in the storehouse and workers come with buildings.
    bank: 0,
    tmpBank: 0,
    tmpBankNum: 0,
    tmpBankTime: 0,
    curHuman: 0,
    humanLimit: 0,
    changeCount: 0,
    // It begins with the tutorial.
    guideStep: 0,
    pedlar: 0,
    truck: 0,
    train: 0,
    photos: Array.from({ length: SHOWN_VILLAGERS }, () => 0),
  }
}

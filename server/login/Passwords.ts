/** Makes and checks salted scrypt hashes, on other threads than the one that answers the players. */
import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto'
import type { PasswordHash } from '../store/Stored.ts'
import { type Asker, FairQueue } from './FairQueue.ts'

/** As a power of two: 32 MB and about a tenth of a second. */
const USUAL_COST = 15
/** Node has four threads for such work, and the store's writes must always find one free. */
const AT_ONCE = 2

export class Passwords {
  private readonly queue = new FairQueue(AT_ONCE)

  constructor(private readonly cost = USUAL_COST) {}

  async hash(asker: Asker, password: string): Promise<PasswordHash> {
    const salt = randomBytes(16).toString('base64')
    const hash = await this.queue.run(asker, () => derive(password, salt, this.cost))
    return { cost: this.cost, salt, hash: hash.toString('base64') }
  }

  async matches(asker: Asker, password: string, { cost, salt, hash }: PasswordHash): Promise<boolean> {
    const derived = await this.queue.run(asker, () => derive(password, salt, cost))
    return timingSafeEqual(derived, Buffer.from(hash, 'base64'))
  }
}

function derive(password: string, salt: string, cost: number): Promise<Buffer> {
  const options = { N: 2 ** cost, maxmem: 2 ** (cost + 11) + 2 ** 20 }
  return new Promise((resolve, reject) =>
    scrypt(password, salt, 32, options, (error, hash) => (error ? reject(error) : resolve(hash))),
  )
}

/** The last messages between a role and one friend, oldest first, each in a storage slot of its own. */
import type { Proto } from '../../../proto/generated/Proto.ts'
import { Vault } from './Vault.ts'

const SLOTS = 20

export class ChatHistory {
  private readonly keys: string[]

  /** Nothing parts the two ids in a key; it is unique because the server's role ids are all of one length. */
  constructor(friendId: number | string, roleId: string) {
    this.keys = Array.from({ length: SLOTS }, (_, slot) => `chat${friendId}${roleId}|${slot}`)
  }

  /** Damaged messages are left out. */
  read() {
    return this.keys.slice(0, this.length).flatMap(key => Vault.read(key) ?? []) as Proto.Chat.ChatData[]
  }

  /** When all slots are taken, the oldest message goes. */
  add(message: Proto.Chat.ChatData) {
    const { keys, length } = this
    if (length === SLOTS) for (let slot = 1; slot < SLOTS; slot++) Vault.copy(keys[slot], keys[slot - 1])
    Vault.write(keys[Math.min(length, SLOTS - 1)], message)
  }

  replace(messages: readonly Proto.Chat.ChatData[]) {
    for (const [slot, key] of this.keys.entries()) {
      if (messages[slot]) Vault.write(key, messages[slot])
      else Vault.remove(key)
    }
  }

  private get length() {
    const firstEmpty = this.keys.findIndex(key => !Vault.has(key))
    return firstEmpty < 0 ? SLOTS : firstEmpty
  }
}

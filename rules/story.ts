/** Talks, stories and the cabinet: what the numbers in their tables mean, and how their lines follow each other. */

/** Who turns up in the village for a talk. */
export enum EventTriggerType {
  /** Any villager, with a gift. */
  random = 1,
  /** The person of one card. */
  single = 2,
  /** The people of a card set. */
  multi = 3,
}

/** Whether the reward of a thing in the cabinet has been taken. */
export enum CabinetRewardState {
  unreceived = 0,
  received = 1,
}

interface Line {
  id: number
  /** The lines that can follow; 0 ends it. */
  next: number[]
}

/** All lines of a talk or a story that starts with this one. */
export function linesFrom<Each extends Line>(table: Record<number, Each>, first: number): Each[] {
  const lines = new Set<Each>()
  const add = (id: number) => {
    const line = table[id]
    if (!line || lines.has(line)) return
    lines.add(line)
    line.next.forEach(add)
  }
  add(first)
  return [...lines]
}

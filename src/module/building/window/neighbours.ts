/** Where the two arrows of a building's window lead. Both go forwards, each along its own axis of the map. */
interface Placed {
  buildId: number
  posX: number
  posY: number
}

const alongX = (a: Placed, b: Placed) => a.posX - b.posX || b.posY - a.posY
const alongY = (a: Placed, b: Placed) => a.posY - b.posY || b.posX - a.posX

/** A building that is not among `ofItsKind` counts as their first. */
export function neighbours(buildId: number, ofItsKind: readonly Placed[]) {
  const after = (order: typeof alongX) => {
    const ids = [...ofItsKind].sort(order).map(build => build.buildId)
    return ids[(Math.max(ids.indexOf(buildId), 0) + 1) % ids.length]
  }
  return { next: after(alongX), prev: after(alongY) }
}

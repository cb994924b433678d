/** The objects of one sort that stand in the village on the screen, by their ids, in the order of their making. */
export class ObjectRegistry<MapObject extends { destroy(): void }> {
  /** Whose village they belong to. A visited village uses the same ids, so the player's own changes must not reach it. */
  village: 'none' | 'own' | 'visited' = 'none'
  private readonly objects = new Map<number, MapObject>()

  /** Forgets the objects without destroying them. */
  reset(village: typeof this.village = 'none') {
    this.village = village
    this.objects.clear()
  }

  add(id: number, object: MapObject | undefined) {
    if (object) this.objects.set(id, object)
  }

  get(id: number) {
    return this.objects.get(id)
  }

  ids() {
    return [...this.objects.keys()]
  }

  all() {
    return [...this.objects.values()]
  }

  destroy(id: number) {
    this.objects.get(id)?.destroy()
    this.objects.delete(id)
  }

  destroyAll() {
    for (const id of this.ids()) this.destroy(id)
    this.village = 'none'
  }
}

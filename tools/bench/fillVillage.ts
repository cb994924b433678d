/** Runs in the page: puts planned buildings and a crowd into the running game, without the server's knowledge. */
import type { planVillage } from './planVillage.ts'

export async function fillVillage({ plan, people }: { plan: ReturnType<typeof planVillage>; people: number }) {
  // The imports stand inside the body because the function runs in the page, where names from the
  // top of this module do not exist.
  const { Engine } = await import('/src/engine/index.ts')
  const { TimeManager } = await import('/src/core/TimeManager.ts')
  const { Utils } = await import('/src/core/Utils.ts')
  const { areaData } = await import('/src/map/area/areaData.ts')
  const { buildData } = await import('/src/map/build/buildData.ts')
  const { mapMgr } = await import('/src/map/mapMgr.ts')
  const { peopleCtrl } = await import('/src/map/people/peopleCtrl.ts')
  const { peopleData } = await import('/src/map/people/peopleData.ts')
  const { PeopleType } = await import('/src/map/people/peopleDefine.ts')
  const { loginData } = await import('/src/module/login/loginData.ts')

  const startTime = TimeManager.serverTime
  const running = { status: 1, startTime, endTime: startTime + 3600, accelerateTime: 0 }
  const free = { status: 2, unlockEnd: 0, areaNo: 0 }
  areaData.updateAreaDataList(areaData.getLockAreaIdList().map(areaId => ({ areaId, ...free })))
  buildData.updateBuildData(plan.map(({ record }) => record))
  // Only buildings planned with a product get an entry; for the others `flatMap` adds nothing.
  buildData.resetProductQueue(
    plan.flatMap(({ record: { buildId }, productNo }) => (productNo ? [{ buildId, productNo, ...running }] : [])),
  )
  mapMgr.enterManor(loginData.roleId)

  const looks = Object.values(peopleData.getNoramlNpcConf()!)
  // A square of 30 by 30 tiles, x from 43 to 72 and y from 55 to 84: 31 gives x 44, y 56.
  const around = Array.from({ length: 900 }, (_, i) => ({ x: 43 + (i % 30), y: 55 + Math.floor(i / 30) }))
  const ways = around.filter(tile => mapMgr.grids.isTileWalkable(tile))
  // Counts from the people already there, so `people` is the total, and nobody is added when there
  // are enough.
  for (let i = peopleCtrl.getAllPeopleObjects().length; i < people; i++) {
    // Fixed factors instead of chance scatter the walkers alike in each run: with 900 walkable
    // tiles, person 10 goes from tile 530 to tile 70.
    const [from, to] = [ways[(i * 53) % ways.length], ways[(i * 97) % ways.length]]
    const id = Utils.getUniqueID()
    peopleData.addPeopleInfo(id, {
      type: PeopleType.Npc,
      confId: looks[i % looks.length].id,
      tileX: from.x,
      tileY: from.y,
    })
    peopleCtrl.createPeopleObject(id).doWalkToTilePos(to.x, to.y)
  }
  // The crowd has its goals but stands still until a measurement steps the engine.
  Engine.pause()
}

/** Every skeleton of the catalog can be played: checked on what the jobs draft, without baking a pixel. */
import { expect, test } from 'vitest'
import type { PictureFrame } from '../src/engine/assets/PictureFrame.ts'
import type { SkeletonData } from '../src/engine/formats/SkeletonData.ts'
import { Rig } from '../src/engine/skeleton/Rig.ts'
import { tables } from '../tables/tables.ts'
import type { Job } from './baking/Job.ts'
import { NAMED_IN_CODE } from './NAMED_IN_CODE.ts'

/**
 * Job files are found by their place, so a new one in the folder is tested without being listed
 * here. It has to export `jobs`.
 */
const jobs = Object.values(import.meta.glob<Job[]>('./jobs/*.ts', { eager: true, import: 'jobs' })).flat()
const jobOf = new Map(jobs.flatMap(job => Object.keys(job.assets).map(path => [path, job])))
const paths = [...jobOf].filter(([path, job]) => job.assets[path].kind === 'skeleton').map(([path]) => path)

/**
 * Filled while the file loads, before the first test runs. A job that fails to draw or bake
 * therefore stops the whole file and not a single test.
 */
const skeletons = new Map<string, SkeletonData>()
for (const path of paths) {
  const files = await (await jobOf.get(path)!.draw()).bake()
  skeletons.set(path, JSON.parse(files[`${path}.json`] as string))
}

/** The fingerprint of an atlas is the JSON of its pictures by name. */
const frames = new Map<string, string[]>()
// The set has each atlas drawn once, however many skeletons share it. An atlas without a job
// counts as one with no pictures.
for (const atlas of new Set([...skeletons.values()].flatMap(({ atlases }) => atlases))) {
  frames.set(atlas, Object.keys(JSON.parse((await jobOf.get(atlas)?.draw())?.fingerprint ?? '{}')))
}

test('bones, slots and pictures that a skeleton names exist, and its keys are numbers in order', () => {
  for (const [path, data] of skeletons) {
    const pictures = new Set(data.atlases.flatMap(atlas => frames.get(atlas)!))
    // The rig is built just to see whether it throws. For a picture that exists an empty object
    // will do as its frame; for others the lookup gives undefined, as for a name that no atlas
    // has.
    expect(() => new Rig(data, name => (pictures.has(name) ? ({} as PictureFrame) : undefined)), path).not.toThrow()
    const names = data.bones.map(({ name }) => name)
    // A bone is misplaced if its name was used before, or if its parent does not come earlier. In
    // the order root, hand, arm, a hand that hangs on the arm is caught: the arm has index 2, the
    // hand 1.
    const misplaced = data.bones.filter(
      ({ name, parent }, i) => names.indexOf(name) < i || (parent && names.indexOf(parent) >= i),
    )
    expect(misplaced, path).toEqual([])
    const tracks = Object.values(data.animations).flatMap(({ bones = {} }) => Object.values(bones))
    // All channels of all bones, one list of keys each. Slots are left out, as their keys may hold
    // names of pictures instead of numbers.
    const rows: [number, number][][] = tracks.flatMap(track => Object.values(track))
    // Two keys may share a time, which makes a sudden jump; going back in time is an error.
    const broken = rows.filter(keys =>
      keys.some(([seconds, value], i) => !Number.isFinite(value) || (i > 0 && seconds < keys[i - 1][0])),
    )
    expect(broken, path).toEqual([])
  }
})

const WALKS = ['idle_t', 'idle_d', 'walk_rt', 'walk_ld']
type Played = [folder: string, animations: string[]]

test('the animations that the game plays exist', () => {
  // Folders as the tables name them; "/spine" is added below, while the paths in `NAMED_IN_CODE`
  // are complete already. A building with a `spine_model` must also have "click" and "flop", one
  // without it just "normal".
  const byTables: Played[] = [
    ...Object.values(tables.People).map(({ spine }): Played => [`spine/people/${spine}`, [...WALKS, 'run']]),
    ...Object.values(tables.Animal).map(({ spine }): Played => [spine, WALKS]),
    ...Object.values(tables.Truck).map(
      ({ spine }): Played => [`spine/truck/${spine}`, ['stop_rd', 'run_rt', 'run_rd']],
    ),
    ...Object.values(tables.SpineInfo).map(({ anim }): Played => [`spine/build/${anim}`, [anim]]),
    ...Object.values(tables.Building).map(
      ({ model, spine_model }): Played =>
        spine_model
          ? [`spine/build/${spine_model}`, ['normal', 'click', 'flop']]
          : [`spine/build/${model}`, ['normal']],
    ),
  ]
  const played = [
    ...byTables.map(([folder, animations]): Played => [`${folder}/spine`, animations]),
    ...Object.entries(NAMED_IN_CODE).map(([path, { animations = [] }]): Played => [path, animations]),
  ]
  // A skeleton that is missing altogether is reported too, once for each animation wanted of it.
  // All gaps are collected first, so one run shows the full list.
  const missing = played.flatMap(([path, names]) =>
    names.filter(name => !skeletons.get(path)?.animations[name]).map(name => `${path}: ${name}`),
  )
  expect(missing).toEqual([])
})

test('a building at work looks as it does at rest, and has a bone for each good that it shows', () => {
  for (const { model, produce_anim, finish_anim } of Object.values(tables.Building)) {
    for (const { anim, mount_list } of [...produce_anim, ...finish_anim].map(entry => tables.SpineInfo[entry.anim])) {
      // The slots must match in order and in pictures, so that nothing changes in the building
      // when its work begins. The bones may be more than the goods need, and in any order.
      const { slots, bones } = skeletons.get(`spine/build/${anim}/spine`)!
      expect(slots, anim).toEqual(skeletons.get(`spine/build/${model}/spine`)!.slots)
      expect(bones.map(({ name }) => name)).toEqual(expect.arrayContaining(mount_list))
    }
  }
})

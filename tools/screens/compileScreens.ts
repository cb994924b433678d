/** The compile step: reads the files of all screens and checks them. Mistakes are thrown, a line each. */
import type { Built } from './build/Built.ts'
import { ComponentBuilder } from './build/ComponentBuilder.ts'
import { checkLook } from './check/checkLook.ts'
import { checkParts } from './check/checkParts.ts'
import { Stage } from './check/Stage.ts'
import { Problems } from './Problems.ts'
import { type PictureSizes, type Project, readProject } from './read/readProject.ts'

export interface Compiled {
  project: Project
  /** By address. */
  components: Map<string, Built>
}

/** `files` holds texts by their path in the project. Each round of checks relies on those before it. */
export function compileScreens(files: Record<string, string>, pictures: PictureSizes): Compiled {
  const problems = new Problems()
  const project = readProject(files, pictures, problems)
  problems.throwIfAny()

  const components = new Map<string, Built>()
  for (const [address, source] of project.sources) {
    components.set(address, new ComponentBuilder(source, project, problems).build())
  }
  problems.throwIfAny()

  for (const component of components.values()) checkParts(component, components, problems)
  problems.throwIfAny()

  const stage = new Stage(project, components)
  for (const component of components.values()) checkLook(component, stage, problems)
  problems.throwIfAny()

  return { project, components }
}

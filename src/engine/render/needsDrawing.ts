/** Whether a Pixi render group could look different from when it was last drawn. In doubt, it could. */
import { type Instruction, Mesh, type RenderGroup } from 'pixi.js'

/** Pixi knows of every change to these. Of a shader's values, in a filter or a mesh, it knows nothing. */
const PREDICTABLE = new Set([
  'batch',
  'blendMode',
  'graphics',
  'stencilMask',
  'colorMask',
  'scissorMask',
  'renderGroup',
])

export function needsDrawing(group: RenderGroup): boolean {
  if (group.structureDidChange || group.childrenRenderablesToUpdate.index > 0) return true
  for (const depth in group.childrenToUpdate) if (group.childrenToUpdate[depth].index > 0) return true
  const { instructions, instructionSize } = group.instructionSet
  for (let index = 0; index < instructionSize; index++) if (!isPredictable(instructions[index])) return true
  return group.renderGroupChildren.some(needsDrawing)
}

const isPredictable = (instruction: Instruction) =>
  instruction instanceof Mesh ? !instruction.shader : PREDICTABLE.has(instruction.renderPipeId)

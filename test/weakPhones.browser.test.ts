/** Phones whose fragment shaders have no high precision refuse some that all others take. */
import { expect, test } from 'vitest'
import { openPage } from './browser/openPage.ts'

/** Runs in the page, before anything is drawn. */
function lowerPrecision() {
  for (const { prototype } of [WebGLRenderingContext, WebGL2RenderingContext]) {
    const { shaderSource } = prototype
    Object.assign(prototype, {
      getShaderPrecisionFormat: () => ({ precision: 0 }),
      shaderSource(this: WebGLRenderingContext, shader: WebGLShader, source: string) {
        shaderSource.call(this, shader, source.replaceAll('GL_FRAGMENT_PRECISION_HIGH', 'NOT_HERE'))
      },
    })
  }
}

test('materials and the people on the stage are drawn there too', async () => {
  const page = await openPage('/tools/browser/blank.html', { viewport: { width: 750, height: 1200 } })
  await page.evaluate(lowerPrecision)
  const seen = await page.evaluate(async () => {
    const { GlowMaterial, Sprite } = await import('/src/engine/index.ts')
    const { stage } = await import('/src/engine/scene/stage.ts')
    const { stageLights } = await import('/src/module/storyline/stageLight.ts')
    const { startCanvas } = await import('/tools/browser/page/startCanvas.ts')
    const { node, picture, colorsAt } = await startCanvas()
    const sprite = node.addComponent(Sprite)
    sprite.picture = picture('red')
    sprite.material = new GlowMaterial()
    const glowing = colorsAt([[0, 0]])
    sprite.material = undefined
    stage.filters = stageLights().evening.listens
    return [glowing, colorsAt([[0, 0]])]
  })
  expect(seen).toEqual(['f00', 'e11'])
})

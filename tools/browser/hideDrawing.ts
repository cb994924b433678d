/** Lets a page skip the drawing on its canvas, which without a graphics card takes more time than all else together. */
import type { Page } from 'playwright-core'

declare global {
  /** While a picture of such a page is taken. */
  var isDrawing: boolean | undefined
}

export function hideDrawing(page: Page) {
  return page.addInitScript(() => {
    interface Upload {
      args: unknown[]
      isPremultiplied: boolean
      hasMipmaps: boolean
    }
    const { prototype } = WebGL2RenderingContext
    const { bindFramebuffer, activeTexture, bindTexture, texImage2D, generateMipmap } = prototype
    // What is drawn into a texture is read back, such as the shapes that a finger can hit.
    let isCanvas = true
    let unit = 0
    const textures: (WebGLTexture | null)[] = []
    // A picture reaches the card only when something is really drawn with it. Until then its file need not be read again.
    const uploads = new Map<WebGLTexture | null, Upload>()
    const { fetch } = globalThis
    globalThis.fetch = (address, options) =>
      String(address).endsWith('.webp') ? Promise.reject(new Error('Nobody looks')) : fetch(address, options)
    // Nobody listens either, and unpacking the music takes as long as a whole window.
    OfflineAudioContext.prototype.decodeAudioData = async () => new AudioBuffer({ length: 32000, sampleRate: 32000 })

    function uploadAll(gl: WebGL2RenderingContext) {
      if (uploads.size === 0) return
      const [premultiply, before] = [gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, unit]
      const isPremultiplied = gl.getParameter(premultiply)
      for (const [index, texture] of textures.entries()) {
        const upload = uploads.get(texture)
        if (!upload) continue
        uploads.delete(texture)
        activeTexture.call(gl, gl.TEXTURE0 + index)
        gl.pixelStorei(premultiply, upload.isPremultiplied)
        Reflect.apply(texImage2D, gl, upload.args)
        if (upload.hasMipmaps) generateMipmap.call(gl, gl.TEXTURE_2D)
      }
      activeTexture.call(gl, gl.TEXTURE0 + before)
      gl.pixelStorei(premultiply, isPremultiplied)
    }

    Object.assign(prototype, {
      bindFramebuffer(this: WebGL2RenderingContext, target: number, buffer: WebGLFramebuffer | null) {
        isCanvas = buffer === null
        bindFramebuffer.call(this, target, buffer)
      },
      activeTexture(this: WebGL2RenderingContext, texture: number) {
        unit = texture - this.TEXTURE0
        activeTexture.call(this, texture)
      },
      bindTexture(this: WebGL2RenderingContext, target: number, texture: WebGLTexture | null) {
        textures[unit] = texture
        bindTexture.call(this, target, texture)
      },
      texImage2D(this: WebGL2RenderingContext, ...args: unknown[]) {
        uploads.delete(textures[unit])
        if (args.at(-1) instanceof HTMLImageElement) {
          const isPremultiplied = this.getParameter(this.UNPACK_PREMULTIPLY_ALPHA_WEBGL)
          uploads.set(textures[unit], { args, isPremultiplied, hasMipmaps: false })
        } else Reflect.apply(texImage2D, this, args)
      },
      generateMipmap(this: WebGL2RenderingContext, target: number) {
        const upload = uploads.get(textures[unit])
        if (upload) upload.hasMipmaps = true
        else generateMipmap.call(this, target)
      },
    })
    for (const name of [
      'clear',
      'drawArrays',
      'drawArraysInstanced',
      'drawElements',
      'drawElementsInstanced',
    ] as const) {
      const draw = prototype[name] as (...args: unknown[]) => void
      Object.assign(prototype, {
        [name](this: WebGL2RenderingContext, ...args: unknown[]) {
          if (isCanvas && !globalThis.isDrawing) return
          uploadAll(this)
          draw.apply(this, args)
        },
      })
    }
  })
}

/** A page whose drawing is hidden shows itself for this picture. */
export async function takePicture(page: Page) {
  await page.evaluate(async () => {
    globalThis.isDrawing = true
    await new Promise(resolve => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  })
  const picture = await page.screenshot()
  await page.evaluate(() => {
    globalThis.isDrawing = false
  })
  return picture
}

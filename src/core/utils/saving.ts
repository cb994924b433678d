/** What becomes of a captured picture: a download of the browser, or a file of the app, which may copy it to the album. */
import { type Pixels, Platform, pngFromPixels } from '../../engine/index.ts'
import { Native } from '../../native/Native.ts'
import { BridgeMgr } from '../BridgeMgr.ts'
import { CommonText } from '../CommonText.ts'
import { WinType } from '../Define.ts'
import { Log } from '../Log.ts'
import { sharing } from '../sdk/sharing.ts'
import { UIManager } from '../UIManager.ts'

type Saved = (ok: boolean, path?: string) => void

/** Makes a PNG file, named by the device's clock. */
export async function saveCapture(info: Pixels, callback?: Saved) {
  const name = `${Date.now()}.png`
  const path = Native.isApp ? `${sharing.getCapturePath() ?? 'capture'}/${name}` : name
  try {
    const png = await pngFromPixels(info)
    if (Native.isApp) await writeInApp(path, png)
    else Platform.download(name, png)
  } catch (error) {
    Log.e(`save image data failed! file:${path}`, error)
    return callback?.(false)
  }
  Log.log(`save image data success, file: ${path}`)
  callback?.(true, path)
}

/** A relative path lies in the folder in which the app may write. */
async function writeInApp(path: string, png: Blob) {
  const data = await base64Of(png)
  const answer = BridgeMgr.callHandlerJson<{ ret?: boolean }>('utils.save.img.file', JSON.stringify({ path, data }))
  if (!answer?.ret) throw new Error('The app has not written the file')
}

const base64Of = (file: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(`${reader.result}`.split(',')[1])
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })

/** An app that has no album never calls back: the answer is false at once. */
export function saveImgToGallery(path: string, callback?: (ok: boolean) => void) {
  if (!Native.isApp) return callback?.(false)
  if (!BridgeMgr.hasHandler('utils.save.img.gallery')) return false
  const answer = BridgeMgr.callHandlerJson<{ ret?: boolean; denied?: boolean }>('utils.save.img.gallery', path)
  if (answer?.denied) askForAlbum()
  else callback?.(!!answer?.ret)
}

/** The phone keeps the album closed until the player opens it in its settings. */
function askForAlbum() {
  const sure = () => BridgeMgr.callHandler('utils.save.img.permission')
  UIManager.openWin(WinType.NotifyWin, { content: CommonText.Tips.albumClosed, sure })
}

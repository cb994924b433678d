/** Takes a picture of the screen or of the whole village, to be saved or shared, with or without a frame. */
import { BaseWindow } from '../../core/BaseWindow.ts'
import type { CaptureImgInfo } from '../../core/CaptureImgInfo.ts'
import { CommonText } from '../../core/CommonText.ts'
import type { WinType } from '../../core/Define.ts'
import { SdkManager } from '../../core/SdkManager.ts'
import { TimerManager } from '../../core/TimerManager.ts'
import { Utils } from '../../core/Utils.ts'
import { Camera, type Pixels, Screen, textureFromPixels } from '../../engine/index.ts'
import { arrangeNow, Press } from '../../gui/index.ts'
import { mapMgr } from '../../map/mapMgr.ts'
import { Native } from '../../native/Native.ts'
import type { UI_CapturePic } from '../../ui/Capture/UI_CapturePic.ts'
import { UI_CaptureWin } from '../../ui/Capture/UI_CaptureWin.ts'
import { toast } from '../common/toast.ts'
import { mainData } from '../main/mainData.ts'

enum CaptureState {
  enter = 0,
  capturing = 1,
  capture = 2,
  all = 3,
}

/** `path` is the file, once it is written; `save` says that the player has it. */
interface SavedImage {
  path: string
  save: boolean
}

const SCREEN = { width: 750, height: 1200 }
const VILLAGE = { width: 1950, height: 1800, scale: 0.288, tile: [70, 70] as const }
const FRAMED = 0

/** Where the code leads: an app names the page, which it doesn't run from. */
const pageAddress = () => import.meta.env.VITE_PAGE_ADDRESS || new URL('.', location.href).href

export class captureWin extends BaseWindow<WinType.CaptureWin, UI_CaptureWin> {
  private exit?: () => void
  private picture?: Pixels
  private texture?: ReturnType<typeof textureFromPixels>
  private images: SavedImage[] = []

  protected override doInitRes() {
    this.initRes(UI_CaptureWin.URL)
  }

  protected override doInit() {
    const view = UI_CaptureWin.create()
    this.contentPane = view
    view.m_exit.onTap = () => this.onBtnClose()
    view.m_capture.onTap = () => this.onBtnCaptureFull()
    view.m_captureAll.onTap = () => this.onBtnCaptureAll()
    view.m_save.onTap = () => this.save()
    view.m_share.onTap = () => this.share()
    view.m_tag.onTap = () => this.onBtnTag()
    view.m_share.visible = SdkManager.isShareOpen()
    for (const frame of this.frames) void Utils.genQRC(frame.m_graph_qrc, pageAddress())
    this.panMap()
  }

  protected override doShown() {
    this.exit = this.params.exit
    const name = this.params.nickName || mainData.playerInfo.nickName.value
    for (const frame of this.frames) frame.m_name.text = CommonText.Main.roleManor.format(name)
    this.enter()
  }

  protected override doHide() {
    this.dropPicture()
    this.leave()
  }

  private get frames() {
    const { m_picCapture, m_picFull, m_picAll } = this.contentPane.m_captured
    return [m_picCapture, m_picFull, m_picAll]
  }

  private get state(): CaptureState {
    return this.contentPane.m_state.selectedIndex
  }
  private set state(state) {
    const { m_state, m_captured } = this.contentPane
    const page = state === CaptureState.all ? 'all' : 'capture'
    m_state.selectedIndex = state
    for (const { m_state } of [m_captured, ...this.frames]) m_state.selectedPage = page
  }

  /** The window lies over the map and takes its touches, so that no tap opens a building and none counts twice. */
  private panMap() {
    let last = { x: 0, y: 0 }
    const at = ({ global }: { global: { x: number; y: number } }) => ({ x: global.x, y: global.y })
    new Press(this.contentPane.m_pan, {
      down: event => (last = at(event)),
      move: event => {
        const now = at(event)
        mapMgr.camera.moveMap({ x: now.x - last.x, y: last.y - now.y })
        last = now
      },
    })
  }

  private enter() {
    this.state = CaptureState.enter
    this.dropPicture()
    this.images = [
      { path: '', save: false },
      { path: '', save: false },
    ]
  }

  private onBtnClose() {
    if (this.state === CaptureState.capture || this.state === CaptureState.all) this.enter()
    else this.hide()
  }

  /** Handed over before it is called, so that it runs once however the window goes. */
  private leave() {
    const { exit } = this
    this.exit = undefined
    exit?.()
  }

  private onBtnCaptureFull() {
    const { m_picFull, m_show_full } = this.contentPane.m_captured
    const corner = { x: (Screen.width - SCREEN.width) / 2, y: (Screen.height - SCREEN.height) / 2 }
    this.state = CaptureState.capture
    this.showPic(Utils.capture(mapMgr.layers.mapNode!, { ...corner, ...SCREEN }), m_picFull)
    m_show_full.play()
  }

  private onBtnCaptureAll() {
    this.state = CaptureState.capturing
    TimerManager.scheduleOnce(this.captureVillage, this, 0.5)
  }

  /** All in one frame: nobody sees the map move. */
  private captureVillage() {
    const { m_picAll, m_show_all } = this.contentPane.m_captured
    const { width, height, scale, tile } = VILLAGE
    const map = mapMgr.layers.mapNode!
    const { x, y } = map
    mapMgr.overlays.beginClipScreen()
    mapMgr.camera.moveMapToTile(...tile)
    this.state = CaptureState.all
    // A screen that is larger than the picture has it in its middle.
    const rect = {
      x: Math.max(0, (Screen.width - width) / 2),
      y: Math.max(0, (Screen.height - height) / 2),
      width,
      height,
    }
    this.showPic(Utils.capture(map, rect, undefined, scale / map.scaleX), m_picAll)
    mapMgr.camera.moveMapTo(x, y)
    mapMgr.overlays.endClipScreen()
    m_show_all.play()
  }

  private showPic(capture: CaptureImgInfo, frame: UI_CapturePic) {
    const { data, width, height } = capture
    this.picture = { data, width, height }
    capture.destroyTexture()
    this.texture = textureFromPixels(this.picture)
    frame.m_pic.texture = this.texture
  }

  private dropPicture() {
    for (const frame of this.frames) frame.m_pic.url = ''
    this.texture?.destroy(true)
    this.texture = this.picture = undefined
  }

  private onBtnTag() {
    const { m_tag } = this.contentPane.m_captured
    m_tag.selectedIndex = 1 - m_tag.selectedIndex
    for (const frame of this.frames) frame.m_tag.selectedIndex = m_tag.selectedIndex
  }

  private getImgInfo() {
    return this.images[this.contentPane.m_captured.m_tag.selectedIndex]
  }

  private saveImg(callback: (ok: boolean) => void) {
    const image = this.getImgInfo()
    if (image.path) return callback(true)
    const isFramed = this.contentPane.m_captured.m_tag.selectedIndex === FRAMED
    void Utils.saveCapture(isFramed ? this.framed() : this.picture!, (ok, path = '') => {
      image.path = path
      callback(ok)
    })
  }

  /** Drawn at the picture's own size, not at that of the screen. */
  private framed(): Pixels {
    const { m_picCapture } = this.contentPane.m_captured
    const { width, height } = this.picture!
    m_picCapture.m_pic.texture = this.texture!
    m_picCapture.visible = true
    arrangeNow()
    const { x, y } = Utils.convertRect(m_picCapture.rectIn())
    const texture = Camera.render(m_picCapture, { rect: { x, y, width, height }, redrawsTexts: true })
    const { data } = Camera.read(texture)
    texture.destroy(true)
    m_picCapture.visible = false
    return { data, width, height }
  }

  private save() {
    const { m_save } = this.contentPane
    const image = this.getImgInfo()
    const tell = (ok: boolean) => {
      image.save = ok
      toast(ok ? CommonText.Tips.saveImgSuccess : CommonText.Tips.saveImgFail)
    }
    m_save.touchable = false
    this.saveImg(ok => {
      m_save.touchable = true
      if (!ok) toast(CommonText.Tips.saveImgFail)
      else if (image.save) return
      else if (Native.isApp) Utils.saveImgToGallery(image.path, tell)
      // A browser's download is all there is.
      else tell(true)
    })
  }

  private share() {
    const { m_share } = this.contentPane
    const image = this.getImgInfo()
    m_share.touchable = false
    this.saveImg(ok => {
      m_share.touchable = !ok
      if (!ok) return toast(CommonText.Tips.shareImgFail)
      SdkManager.shareImg(image.path, undefined, (_, message) => {
        m_share.touchable = true
        if (message) toast(message)
      })
    })
  }
}

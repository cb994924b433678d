/** The one shape of a registration: what the game has to know of a feature before any of its windows is loaded. */
import { EventType, type WinStack, WinType } from './Define.ts'
import { EventManager } from './EventManager.ts'
import { UIManager } from './UIManager.ts'
import { type Import, importWithRetry } from './windows/importWithRetry.ts'
import { Lazy } from './windows/Lazy.ts'
import { loadViews, loadWidgets, type Views } from './windows/loadViews.ts'
import { PackageViews } from './windows/PackageViews.ts'
import { windowClassIn } from './windows/windowClassIn.ts'

type WinName = keyof typeof WinType

interface WindowEntry {
  stack: WinStack
  full?: boolean
  /** Its class is the export that is named like the window, or else the only window class of the module. */
  load: Import
}

interface Feature {
  views?: Views
  windows?: Partial<Record<WinName, WindowEntry>>
  /** Models and controllers, initialised in this order. */
  services?: Service[]
  /** Initialises the services before the windows are registered. */
  servicesFirst?: boolean
}

interface Service {
  init(): void
  /**
   * Pushes that were missed are not sent again: after every reconnection this asks the server for the feature's state,
   * and the reply replaces the old one whole.
   */
  reload?(): void
  /** For a player who stays over midnight: what was used up yesterday can be had again. */
  newDay?(): void
}

export function feature({ views, windows = {}, services = [], servicesFirst }: Feature): Service {
  // Made once, so that code which has arrived is still there after a logout.
  const viewCode = views && new Lazy(loadViews(views))
  const widgetCode = views?.widgets && viewCode && new Lazy(loadWidgets(views.widgets, viewCode))
  const entries = Object.entries(windows).map(([name, { load, ...entry }]) => {
    const importModule = importWithRetry(load)
    const code = new Lazy(async () => windowClassIn((await Promise.all([importModule(), viewCode?.load()]))[0], name))
    return { ...entry, type: WinType[name as WinName], code }
  })

  const initServices = () => {
    for (const service of services) {
      service.init()
      if (service.reload) EventManager.regEvent(EventType.ReconnectLogin, service.reload, service)
      if (service.newDay) EventManager.regEvent(EventType.NewDay, service.newDay, service)
    }
  }
  return {
    init() {
      if (views && viewCode) PackageViews.set(views.package, viewCode, widgetCode)
      if (servicesFirst) initServices()
      for (const { type, code, stack, full } of entries) UIManager.regWin(type, code, stack, full)
      if (!servicesFirst) initServices()
    },
  }
}

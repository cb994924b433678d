/** The villager who asks for help, as long as the help task lasts. */
import { EventType, WinType } from '../../core/Define.ts'
import { EventManager } from '../../core/EventManager.ts'
import { UIManager } from '../../core/UIManager.ts'
import { getCardConf, getRandomCard } from '../../module/card/cardTables.ts'
import { taskData } from '../../module/task/taskData.ts'
import { TaskState } from '../../module/task/taskDefine.ts'
import { mapMgr } from '../mapMgr.ts'
import type { Inhabitants } from './peopleCtrl.ts'
import { peopleData } from './peopleData.ts'
import { PeopleType } from './peopleDefine.ts'

interface Asker {
  people: number
  /** Turns the mark over his head to 0, asking, or 1, done. The mark hands it over once it has loaded. */
  switchState?: (state: number) => void
}

export class HelpTaskVillager {
  private asker?: Asker

  constructor(private readonly people: Inhabitants) {}

  comeHome() {
    EventManager.regEvent(EventType.TaskTimeLimitUpdate, this.onEventTimeLimitTask, this)
    this.onEventTimeLimitTask()
  }

  leave() {
    EventManager.unregAllEvent(this)
    this.asker = undefined
  }

  onEventTimeLimitTask() {
    if (!taskData.timeLimitTaskActive) this.dismissAsker()
    else if (this.asker) this.showProgress()
    else this.addTimeLimitPeople()
  }

  addTimeLimitPeople() {
    if (this.asker) return
    const people = getCardConf(getRandomCard())?.people
    if (!people) return
    const person = this.people.addPerson(PeopleType.Task, people, peopleData.helpTaskTilePos)
    const asker: Asker = { people: person.peopleId }
    taskData.timeLimitTaskPeople = people
    this.asker = asker
    person.toShowTask(
      () => UIManager.openWin(WinType.TaskTimeLimitWin),
      switchState => {
        asker.switchState = switchState
        this.showProgress()
      },
    )
  }

  /** For a callback that opens a window. Tells whether the map moves; if not, it is called at once. */
  move2TimeLimitPeople(callback?: () => void) {
    const person = this.asker && this.people.getPeopleObject(this.asker.people)
    if (person) mapMgr.slides.slipMapTo(person, callback, { time: 0.4, isScale: true, opens: true })
    else callback?.()
    return Boolean(person)
  }

  private showProgress() {
    this.asker?.switchState?.(taskData.timeLimitTask?.taskStatus === TaskState.unfinished ? 0 : 1)
  }

  private dismissAsker() {
    if (!this.asker) return
    const { people } = this.asker
    this.asker = undefined
    this.people.getPeopleObject(people)?.finishShowTask()
    this.people.destroyPeopleObject(people)
  }
}

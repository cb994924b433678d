/** Rewards whose answer is lost: the server has paid, so the player is told as if it had come. */
import { expect, test } from 'vitest'
import { CSProtos } from '../../proto/generated/ProtoDefine.ts'
import { TaskState } from '../../rules/task.ts'
import { HELP_STATUS, helpOf } from '../../server/features/helpTask.ts'
import { tasksOf } from '../../server/features/task/tasksOf.ts'
import type { Player } from '../../server/game/Player.ts'
import { loseAnswer } from '../browser/cutAfter.ts'
import { enterVillage } from '../browser/enterVillage.ts'

const PATIENT = { timeout: 180_000 }
const [HELP, AWARD] = [1001, 81]
const THIRD_CHAPTER = 100300

function finishHelp(each: Player) {
  const taskStatus = HELP_STATUS.finished
  helpOf(each).task = { taskId: HELP, taskAward: AWARD, taskStatus, taskValue: 1, taskTime: each.now + 600 }
}

function finishChapter(each: Player) {
  for (const task of tasksOf(each).mainTaskList) task.status = TaskState.rewarded
}

/** Runs in the page, which hears nothing more from this request on. Ends when the server has dealt with it. */
function missAnswer(request: number) {
  const { send } = WebSocket.prototype
  return new Promise<void>(resolve => {
    WebSocket.prototype.send = function (frame) {
      const [high, low] = frame as Uint8Array
      if (high * 256 + low === request) this.onmessage = () => resolve()
      send.call(this, frame)
    }
  })
}

/** Runs in the page. */
async function letWindowsOpen() {
  const { mainData } = await import('/src/module/main/mainData.ts')
  const { UIManager } = await import('/src/core/UIManager.ts')
  mainData.enableAutoOpenWin = true
  UIManager.checkWinStackEmpty()
}

test('a help task is paid once, and its reward is shown when the line is back', PATIENT, async () => {
  const { player, role } = await enterVillage({ level: 8, arrange: finishHelp })
  await player.open('TaskTimeLimitWin')
  await loseAnswer(player, CSProtos.TimeLimitTaskDraw, () => player.tapTwice('TaskTimeLimitWin', 'jump'))
  await player.sees('RewardTips')
  await player.leaves('TaskTimeLimitWin')
  expect(await role(each => helpOf(each).task)).toBeUndefined()
})

test('a chapter is announced and told, whether the line or the page ends before the answer', PATIENT, async () => {
  const { page, player, role, reload } = await enterVillage({ level: 3, arrange: finishChapter })
  const claim = () => player.tapTwice('Task', 'main.btnReward')
  await player.open('Task')
  await loseAnswer(player, CSProtos.TaskPartReward, claim)
  await player.tap('RewardTips', 'btnReceive')
  await player.leaves('Task')
  await page.evaluate(letWindowsOpen)
  await player.sees('TaskMainPassWin')
  await player.sees('StorylineStoryDisplayWin')

  await role(finishChapter)
  await reload()
  await player.open('Task')
  await player.find('Task', 'main.btnReward')
  const isAnswered = page.evaluate(missAnswer, CSProtos.TaskPartReward)
  await claim()
  await isAnswered
  await reload()
  expect(await role(each => tasksOf(each).taskPart)).toBe(THIRD_CHAPTER)
  await page.evaluate(letWindowsOpen)
  await player.sees('TaskMainPassWin')
  await player.sees('StorylineStoryDisplayWin')
})

/** The two mocks that show how everything looks together. */
import { doc, rect, slim } from '../kit/index.ts'
import { C } from '../palette.ts'
import { BAR, type Hud, hud } from './hud.ts'
import { SCREEN, sunlight, village } from './village.ts'
import { workshop } from './workshop.ts'

const HUD: Hud = {
  player: { face: 'miao', name: '小满', level: 12, progress: 0.62 },
  coins: '12,680',
  vouchers: '350',
  left: [
    ['signin', '签到', true],
    ['harvest', '通行证'],
  ],
  right: [
    ['mail', '邮件', '2'],
    ['truck', '货运', true],
    ['train', '火车'],
  ],
  bar: BAR,
  task: { icon: 'timber', name: '修好村口的老屋', done: 4, of: 8 },
}

const screen = (body: string) => doc(0, 0, SCREEN.w, SCREEN.h, body, C.grass)

export async function drawMocks() {
  const map = village() + sunlight()
  const veil = rect(0, 0, SCREEN.w, SCREEN.h, '#3d2a44', 0, { opacity: 0.58 })
  await slim('mock-village.png', screen(map + hud(HUD)))
  await slim('mock-workshop.png', screen(map + veil + workshop()))
}

import { expect, test } from 'vitest'
import { STEP } from './GuideDefine.ts'
import { type Field, stepOf, type TutorialState } from './tutorialStep.ts'

const site: Field = { isSite: true, jobs: 0, goods: 0 }
const idle: Field = { isSite: false, jobs: 0, goods: 0 }
const half: Field = { isSite: false, jobs: 1, goods: 0 }
const sown: Field = { isSite: false, jobs: 2, goods: 0 }
const ripening: Field = { isSite: false, jobs: 1, goods: 1 }
const ripe: Field = { isSite: false, jobs: 0, goods: 2 }

type Case = [
  step: keyof typeof STEP | 'done',
  reached: keyof typeof STEP,
  view: TutorialState['view'],
  ...(Field | undefined)[],
]

test.each<Case>([
  // What leaves no trace in the village only goes by what has been reached.
  ['arrive', 'arrive', 'village'],
  ['countCoins', 'countCoins', 'village'],
  ['openCatalogue', 'openCatalogue', 'village'],
  ['chooseField', 'openCatalogue', 'catalogue'],
  ['placeField', 'openCatalogue', 'placing'],
  ['openCatalogueAgain', 'openCatalogue', 'village', site],
  ['chooseFieldAgain', 'openCatalogueAgain', 'catalogue', idle],
  ['placeFieldAgain', 'openCatalogueAgain', 'placing', site],
  // A save was lost: the village knows better.
  ['finishFirst', 'openCatalogue', 'village', site, site],
  ['finishSecond', 'finishFirst', 'village', idle, site],
  ['enterField', 'finishSecond', 'village', idle, idle],
  ['sow', 'enterField', 1, idle, idle],
  ['sow', 'enterField', 1, half, idle],
  ['goToNextField', 'enterField', 1, sown, idle],
  // It ripens while the player is away, or slow.
  ['goToNextField', 'enterField', 1, ripe, idle],
  ['enterField', 'goToNextField', 'village', sown, idle],
  ['sowAgain', 'goToNextField', 2, ripening, half],
  // Led to the wrong field.
  ['goToNextField', 'enterField', 2, idle, idle],
  // Whoever skipped the tutorial at first may own a third one.
  ['goToNextField', 'enterField', 0, idle, idle],
  ['ripen', 'goToNextField', 2, ripe, sown],
  ['ripen', 'ripen', 2, ripe, ripening],
  ['goToNextField', 'ripen', 1, sown, ripe],
  ['collect', 'ripen', 2, ripe, ripe],
  ['collect', 'collect', 'village', ripe, ripe],
  ['goBack', 'collect', 2, ripe, idle],
  ['sweep', 'collect', 'village', ripe, idle],
  ['ripen', 'goBack', 'village', sown, idle],
  ['done', 'sweep', 'village', idle, idle],
])('%s, having reached %s, in %s', (step, reached, view, ...fields) => {
  const expected = step === 'done' ? STEP.sweep + 1 : STEP[step]
  expect(stepOf({ reached: STEP[reached], view, fields })).toBe(expected)
})

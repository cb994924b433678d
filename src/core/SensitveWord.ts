/** Masks the words of the table `SensitiveWord` in what players write. */

import { WordFilter } from '../../rules/WordFilter.ts'
import { ConfigManager } from './ConfigManager.ts'
import { Log } from './Log.ts'

class SensitiveWords {
  private filter?: WordFilter

  /** Once, after the preload. Before it, and without the table, every text passes. */
  init() {
    const table = ConfigManager.getConfig('SensitiveWord')
    if (!table) Log.log('敏感词字库不存在')
    this.filter = new WordFilter(Object.values(table ?? {}).map(row => row.word))
  }

  /** The text keeps its length: each character of a word becomes "*". */
  replaceSensitiveWord(text: string) {
    return this.filter?.mask(text) ?? text
  }

  /** True when the text holds a forbidden word. */
  checkWord(text: string) {
    return this.replaceSensitiveWord(text) !== text
  }
}

export const SensitveWord = new SensitiveWords()

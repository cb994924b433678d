/** Lays the mistakes of screens, tables and drawings over every page, until they are mended. */
import type { Plugin } from 'vite'

const STYLE =
  'position:fixed;inset:0 0 auto;z-index:99;max-height:70%;overflow:auto;margin:0;padding:16px;user-select:text;' +
  'background:#fff6e1;border-bottom:4px solid #e5503f;color:#5b3a3a;font:14px/1.6 monospace;white-space:pre-wrap'

const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;')

export const mistakesOverPage = (mistakes: () => Promise<string>): Plugin => ({
  name: 'mistakes-over-page',
  async transformIndexHtml() {
    const text = await mistakes()
    return text
      ? [{ tag: 'pre', attrs: { id: 'mistakes', style: STYLE }, children: escaped(text), injectTo: 'body' }]
      : []
  },
})

/** "第一章：回家" as its number, with the colon, and its title. */
export function splitChapterName(text: string) {
  const colon = text.search(/[:：]/)
  const cut = colon > 0 ? colon + 1 : 0
  return { lv: text.slice(0, cut), name: text.slice(cut) }
}

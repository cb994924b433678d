/** Fills a pattern with a moment in the device's time zone: y year, m month, d day, H hour, M minute, S second, q quarter. */
export function formatDate(pattern: string, seconds: number) {
  const date = new Date(seconds * 1000)
  const fields = {
    m: date.getMonth() + 1,
    d: date.getDate(),
    H: date.getHours(),
    M: date.getMinutes(),
    S: date.getSeconds(),
    q: Math.floor(date.getMonth() / 3) + 1,
  }
  let text = pattern.replace(/y+/, run => String(date.getFullYear()).slice(-run.length))
  for (const [token, value] of Object.entries(fields)) {
    text = text.replace(new RegExp(`${token}+`), run => String(value).padStart(Math.min(run.length, 2), '0'))
  }
  return text
}

/** What every command needs: plain messages for mistakes, and a word when it takes long. */

const PATIENCE = 2000
const INTERVAL = process.stdout.isTTY ? 250 : 5000
const CLEAR_LINE = '\r\x1b[K'

/** Runs a command's work, and ends it with a plain message instead of a stack when that fails. */
export async function runTool(work: () => Promise<unknown>) {
  try {
    await work()
  } catch (error) {
    console.error(`\n${error instanceof Error ? error.message : error}`)
    process.exit(1)
  }
}

/** Says what is going on when it takes longer than two seconds. */
export async function withProgress<Result>(what: string, work: Promise<Result>, detail = () => '') {
  const start = performance.now()
  const seconds = () => `${Math.round((performance.now() - start) / 1000)} s`
  let spoken = false
  let timer = setTimeout(speak, PATIENCE)

  function speak() {
    const line = [`${what} …`, detail(), seconds()].filter(Boolean).join('  ')
    process.stdout.write(process.stdout.isTTY ? CLEAR_LINE + line : `${line}\n`)
    spoken = true
    timer = setTimeout(speak, INTERVAL)
  }

  try {
    const result = await work
    if (spoken) console.log(`${process.stdout.isTTY ? CLEAR_LINE : ''}${what}: done in ${seconds()}`)
    return result
  } finally {
    clearTimeout(timer)
  }
}

/** Runs a command's work, and ends it with a plain message instead of a stack when that fails. */
export async function runTool(work: () => Promise<unknown>) {
  try {
    await work()
  } catch (error) {
    console.error(`\n${error instanceof Error ? error.message : error}`)
    process.exit(1)
  }
}

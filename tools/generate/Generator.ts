/** Makes files that must be there before the client is compiled. Every module of `tools/generators/` exports one. */
export interface Generator {
  /** Folders that it reads beside the modules it imports: it runs again when any of them changes. */
  reads?: string[]
  /**
   * Contents by path in the project. What it made the last time and makes no more is deleted.
   * Mistakes in the sources are thrown as one error, a line each: they are shown in the terminal and over the page.
   */
  generate(): Record<string, string> | Promise<Record<string, string>>
}

/** Pixi reads `navigator` while it loads, and Node 20 has none. */
if (!('navigator' in globalThis)) Object.assign(globalThis, { navigator: { userAgent: '' } })

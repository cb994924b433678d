/** `$CHROMIUM`, else an installed Chromium, Chrome or Edge, else the Chromium of an npm package (`CHROMIUM=bundled`). */
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { bundledChromium } from './bundledChromium.ts'

export interface FoundBrowser {
  executablePath: string
  env?: Record<string, string>
}

const COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'microsoft-edge']
const MAC_APPS = ['Chromium', 'Google Chrome', 'Microsoft Edge']
const WINDOWS_APPS = ['Google/Chrome/Application/chrome.exe', 'Microsoft/Edge/Application/msedge.exe']

export function findBrowser(): FoundBrowser | undefined {
  const chosen = process.env.CHROMIUM
  const executablePath = chosen === 'bundled' ? undefined : chosen || usualPlaces().find(existsSync)
  return executablePath ? { executablePath } : bundledChromium()
}

function usualPlaces() {
  const { PATH = '', PROGRAMFILES, LOCALAPPDATA } = process.env
  const programs = [PROGRAMFILES, process.env['PROGRAMFILES(X86)'], LOCALAPPDATA].filter(folder => folder !== undefined)
  return [
    ...COMMANDS.flatMap(command => PATH.split(delimiter).map(folder => join(folder, command))),
    ...MAC_APPS.map(app => `/Applications/${app}.app/Contents/MacOS/${app}`),
    ...WINDOWS_APPS.flatMap(app => programs.map(folder => join(folder, app))),
  ]
}

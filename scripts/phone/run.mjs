// `npm run phone -- ios` (or `android`) creates the native project or updates it.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync, rmSync } from 'node:fs'
import { runnerImport } from 'vite'

function stop(reason) {
  if (reason) console.error(reason)
  process.exit(1)
}
function attempt(action) {
  try {
    return action()
  } catch (failure) {
    return stop(failure.message)
  }
}
const npx = (...command) => spawnSync('npx', command, { stdio: 'inherit' }).status === 0
const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
/** Runs the command line tool of the native shell. It needs a newer Node than the app. */
const shell = (command) => {
  const tool = `@capacitor/cli@${dependencies['@capacitor/core']}`
  return npx('--yes', '--loglevel=error', '-p', 'node@22', '-p', tool, 'cap', command, platform)
}

const platform = process.argv[2]
if (!['ios', 'android'].includes(platform)) stop('Which phone? npm run phone -- ios, or npm run phone -- android')

const { module } = await runnerImport('./scripts/phone/complete.ts')
const complete = attempt(() => module.prepare(platform))
if (!npx('vite', 'build', '--mode', 'store')) stop()
if (!existsSync(platform)) {
  process.on('SIGINT', () => {}) // after Ctrl+C, the lines below still run
  if (!shell('add')) {
    rmSync(platform, { recursive: true, force: true }) // a half-made project would stop every later run
    stop(`The folder "${platform}" could not be created.`)
  }
}
attempt(complete)
if (!shell('sync')) stop()

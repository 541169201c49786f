// `npm run phone -- ios` (or `android`) creates the native project or updates it.
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { runnerImport } from 'vite'

function stop(reason) {
  if (reason) console.error(reason)
  process.exit(1)
}
const npx = (...command) => spawnSync('npx', command, { stdio: 'inherit' }).status === 0 || stop()
const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
/** Runs the command line tool of the native shell. It needs a newer Node than the app. */
const shell = (command) => {
  const tool = `@capacitor/cli@${dependencies['@capacitor/core']}`
  npx('--yes', '--loglevel=error', '-p', 'node@22', '-p', tool, 'cap', command, platform)
}

const platform = process.argv[2]
if (!['ios', 'android'].includes(platform)) stop('Which phone? npm run phone -- ios, or npm run phone -- android')

const { module } = await runnerImport('./scripts/phone/complete.ts')
npx('vite', 'build', '--mode', 'store')
if (!existsSync(platform)) shell('add')
try {
  module.complete(platform)
} catch (failure) {
  stop(failure.message)
}
shell('sync')

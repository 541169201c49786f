// `npm run phone -- ios` (or `android`) makes the native project, or brings it up to date.
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { runnerImport } from 'vite'

function stop(reason) {
  if (reason) console.error(reason)
  process.exit(1)
}
const npx = (...command) => spawnSync('npx', command, { stdio: 'inherit' }).status === 0 || stop()
// The shell's tool has the version of the shell. It needs a newer Node than the app.
const shell = (command) =>
  npx('--yes', '--loglevel=error', '-p', 'node@22', '-p', '@capacitor/cli@8.6.2', 'cap', command, platform)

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

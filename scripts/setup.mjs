// Checks the version of Node, then installs what is missing: the packages and, with --browser, a Chromium for the
// end-to-end tests.
import { execSync } from 'node:child_process'
import { existsSync, readFileSync, statSync } from 'node:fs'
import { findChromium } from './chromium.mjs'

const { engines } = JSON.parse(readFileSync('package.json', 'utf8'))
const [major, minor] = process.versions.node.split('.').map(Number)
const fits = engines.node.split(' || ').some((range) => {
  const [oldest, itsMinor = 0] = range.match(/\d+/g).map(Number)
  return major === oldest ? minor >= itsMinor : major > oldest && range.startsWith('>=')
})
if (!fits) {
  console.error(`This project needs Node ${engines.node}, but this is Node ${process.versions.node}.`)
  process.exit(1)
}

const run = (command) => execSync(command, { stdio: 'inherit' })
const changed = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0

if (changed('node_modules/.package-lock.json') < changed('package-lock.json')) run('npm ci --no-audit --no-fund')
if (process.argv.includes('--browser') && !findChromium()) {
  const debian = existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'))
  if (debian && process.getuid() === 0) run('apt-get update -qq && apt-get install -y -qq chromium-headless-shell')
  else run('npx playwright install chromium')
}

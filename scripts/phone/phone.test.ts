/*
 * Checks what would otherwise show only in a native build or on a phone: that the plugins'
 * versions fit together, and that linked pages have a screen. The other tests run the editing
 * functions of edit.ts and ios.ts twice on short texts and lists, as repeated runs of the command
 * would, and check what is replaced and what stays. They write no files.
 */
import { existsSync, readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import app from '../../package.json'
import { invitedTo } from '../../src/app/deep-links'
import { screenFor } from '../../src/core/links'
import { linkedPages } from './declarations'
import { inSwift, insertBlock, insertSwift, mergeLists } from './edit'
import { unrecorded } from './ios'

/**
 * Packages without a Package.swift drop out here. The paths are relative, so the tests must run
 * from the root of the repository.
 */
const swiftPackages = Object.keys({ ...app.dependencies, ...app.devDependencies })
  .map((name) => `node_modules/${name}/Package.swift`)
  .filter((file) => existsSync(file))
  .map((file) => readFileSync(file, 'utf8'))

test('the native shells have the same version as the library for the app', () => {
  const { '@capacitor/ios': ios, '@capacitor/android': android } = app.devDependencies
  expect([ios, android]).toEqual(Array(2).fill(app.dependencies['@capacitor/core']))
})

test('the plugins can be built together for an iPhone', () => {
  expect(swiftPackages.length).toBeGreaterThan(15)
  // A package whose iOS version can't be read gives NaN. `Math.min` then returns NaN too, and the
  // test fails instead of skipping the package.
  const oldest = swiftPackages.map((text) => Number(/\.iOS\(\.v(\d+)/.exec(text)?.[1]))
  expect(Math.min(...oldest), 'the shell itself needs iOS 15').toBeGreaterThanOrEqual(15)
  // Packages without Firebase add nothing. The others must state their version requirement in the
  // same words, or the set has two entries.
  const sdks = swiftPackages.flatMap((text) => /firebase-ios-sdk.git", (.*)\)/.exec(text)?.[1] ?? [])
  expect(new Set(sdks).size, `one Firebase SDK: ${sdks}`).toBe(1)
})

test.each(linkedPages)('a link to %s opens a screen, also for a guest', (page) => {
  const examples = page.endsWith('/**')
    ? [page.replace('/**', ''), page.replace('**', 'more')]
    : [page.replace('*', 'an-article')]
  for (const link of examples.map((path) => `https://www.kelvo.test/sk/${path}`))
    for (const isSignedIn of [true, false])
      expect(screenFor(link, isSignedIn) ?? invitedTo(link), `${link}, signed in: ${isSignedIn}`).toBeDefined()
})

test('a second run replaces the lines of the first one', () => {
  const template = 'class App {\n    var a = 1\n}\n'
  const write = (text: string, value: string) =>
    insertBlock(text, 'class App {', inSwift, 'values', `\n    var b = ${value}`)
  const first = write(template, '2')
  expect(write(first, '2')).toBe(first)
  expect(write(first, '3')).toBe(first.replace('b = 2', 'b = 3'))
  // Now "class App {" is no longer in the text, so the second run can succeed only by finding the
  // comments around its block.
  const changedByHand = first.replace('class App', 'class App: Base')
  expect(write(changedByHand, '3')).toBe(changedByHand.replace('b = 2', 'b = 3'))
  expect(() => write('struct App {}', '2')).toThrow('"class App {" was not found')
})

test('a second run keeps Swift code that was changed by hand, and replaces what it wrote itself', () => {
  vi.spyOn(console, 'info').mockImplementation(() => {})
  const write = (text: string, block: string, former?: string) =>
    insertSwift(text, 'class App {', 'pushes', block, former)
  const first = write('class App {\n}\n', '\n    func push() {}')
  expect(write(first, '\n    func push(a: Int) {}', '\n    func push() {}')).toContain('func push(a: Int) {}')
  // With "override", the lines equal neither the former block nor the new one, so `insertSwift`
  // returns the text untouched.
  const inherited = first.replace('func', 'override func')
  expect(write(inherited, '\n    func push(a: Int) {}', '\n    func push() {}')).toBe(inherited)
  expect(write(inherited, '\n    func push() {}')).toBe(inherited) // a project from before runs were recorded
})

test('other settings replace the entries of the last run, but not those added by hand', () => {
  const old = ['applinks:test.firm.test', 'webcredentials:firm.test']
  const added = ['applinks:www.firm.test']
  // The first entry goes because the last run wrote it. "webcredentials" is in neither list and
  // stays.
  expect(mergeLists(old, added, ['applinks:test.firm.test'])).toEqual(['webcredentials:firm.test', ...added])
  expect(mergeLists(undefined, added)).toEqual(added)
})

test('in a project from before runs were recorded, other settings replace all links and app groups, and say so', () => {
  const info = vi.spyOn(console, 'info').mockImplementation(() => {})
  const [links, groups] = ['com.apple.developer.associated-domains', 'com.apple.security.application-groups']
  const old = { [links]: ['applinks:test.firm.test', 'webcredentials:firm.test'], [groups]: ['group.test'] }
  const wanted = { [links]: ['applinks:www.firm.test'], [groups]: ['group.store'] }
  const former = unrecorded(old, wanted)
  // `unrecorded` claims only links that start with "applinks:", so "webcredentials" survives. App
  // groups have no such mark, and all old ones are replaced.
  expect(mergeLists(old[links], wanted[links]!, former[links])).toEqual(['webcredentials:firm.test', ...wanted[links]!])
  expect(mergeLists(old[groups], wanted[groups]!, former[groups])).toEqual(wanted[groups])
  expect(info.mock.lastCall).toEqual([expect.stringContaining('applinks:test.firm.test, group.test.')])
})

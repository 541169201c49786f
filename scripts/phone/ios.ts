import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { build, parse } from 'plist'
import { VALID_LANGUAGES } from '../../src/core/languages.ts'
import {
  bankingApps,
  collectedData,
  linkedPages,
  oldestIos,
  pageWithoutScreen,
  reasons,
  usedFunctions,
} from './declarations.ts'
import { edit, insert, insertSwift, mergeLists } from './edit.ts'

const folder = 'ios/App/App'
const write = (name: string, content: object) => writeFileSync(`${folder}/${name}`, build(content as any))
const map = <Value, Result>(record: Record<string, Value>, change: (name: string, value: Value) => Result) =>
  Object.entries(record).map(([name, value]) => change(name, value))

type Entries = Record<string, unknown>
const readPlist = (name: string) => parse(readFileSync(`${folder}/${name}`, 'utf8')) as Entries
/** Keeps all other entries of the file and of its lists, because they may have been added by hand. */
const add = (name: string, entries: Entries, former: Entries = {}) =>
  edit(`${folder}/${name}`, (text) => {
    const old = parse(text) as Entries
    const merged = map(entries, (key, value) => [
      key,
      Array.isArray(value) ? mergeLists(old[key], value, former[key]) : value,
    ])
    return build({ ...old, ...Object.fromEntries(merged) } as any)
  })

const readJson = (file: string) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined)
const writeJson = (file: string, content: object) => writeFileSync(file, JSON.stringify(content, null, 2))

interface Firm {
  appId: string
  version: string
  appGroup: string
  /** Links to these hosts open the app. */
  hosts: string[]
}

const links = 'com.apple.developer.associated-domains'
const groups = 'com.apple.security.application-groups'

/**
 * Earlier versions of this command kept no record. So in their projects, all links and app groups count as written by it.
 * Names those that will be removed, because some may have been added by hand.
 */
export function unrecorded(old: Entries, entitlements: Entries): Entries {
  const [oldLinks = [], oldGroups = []] = [links, groups].map((name) => old[name] as string[] | undefined)
  const former = { [links]: oldLinks.filter((entry) => entry.startsWith('applinks:')), [groups]: oldGroups }
  const wanted = Object.values(entitlements).flat()
  const removed = Object.values(former).flatMap((entries) => entries.filter((entry) => !wanted.includes(entry)))
  if (removed.length)
    console.info(`Removed from App.entitlements: ${removed.join(', ')}. If you have added one by hand, add it again.`)
  return former
}

/** What the last run has written. So the next one can replace it, and keep what was added or changed by hand. */
const lastRun = 'ios/last-run.json'

export function writeIos({ appId, version, appGroup, hosts }: Firm) {
  const info = {
    CFBundleLocalizations: VALID_LANGUAGES,
    UIBackgroundModes: ['remote-notification'], // for pushes with data only
    LSApplicationQueriesSchemes: bankingApps.map(({ ios }) => ios.replace('://', '')),
    ...Object.fromEntries(map(reasons, (name, { en }) => [name, en])),
  }
  const entitlements = {
    'aps-environment': 'development', // Xcode makes it "production" for the store
    [links]: hosts.map((host) => `applinks:${host}`),
    [groups]: [appGroup],
  }
  const written = { info, entitlements, swift }
  const former: Partial<typeof written> = readJson(lastRun) ?? {}

  add('Info.plist', info, former.info)
  if (!existsSync(`${folder}/App.entitlements`)) write('App.entitlements', {})
  add('App.entitlements', entitlements, former.entitlements ?? unrecorded(readPlist('App.entitlements'), entitlements))
  const translations = `${folder}/InfoPlist.xcstrings`
  writeJson(translations, translatedReasons(readJson(translations)?.strings))
  write('PrivacyInfo.xcprivacy', privacyManifest())
  const addSwift = (text: string, place: string | RegExp, name: keyof typeof swift) =>
    insertSwift(text, place, name, swift[name], former.swift?.[name])
  edit(`${folder}/AppDelegate.swift`, (text) => {
    const withTokens = addSwift(text, /class AppDelegate\b[^{]*{/, 'push tokens')
    return addSwift(withTokens, /class AppDelegate\b[^{]*{/, 'pushes with data only')
  })
  edit(`${folder}/SceneDelegate.swift`, (text) => {
    const withImport = addSwift(text, 'import UIKit', 'documents')
    return addSwift(withImport, /class SceneDelegate\b[^{]*{/, 'open document')
  })
  edit('ios/App/App.xcodeproj/project.pbxproj', (text) => completeProject(text, version))
  const site = 'ios/apple-app-site-association'
  writeJson(site, linksForSite(readJson(site)?.applinks.details[0].appIDs ?? [`TEAM_ID.${appId}`]))
  writeJson(lastRun, written)
}

/** Xcode generates a file for each language from this. */
const translatedReasons = (addedByHand: object) => ({
  sourceLanguage: 'en',
  strings: {
    ...addedByHand,
    ...Object.fromEntries(
      map(reasons, (name, texts) => {
        const localizations = map(texts, (code, value) => [code, { stringUnit: { state: 'translated', value } }])
        return [name, { extractionState: 'manual', localizations: Object.fromEntries(localizations) }]
      }),
    ),
  },
  version: '1.0',
})

const privacyManifest = () => ({
  NSPrivacyTracking: false,
  NSPrivacyTrackingDomains: [],
  NSPrivacyCollectedDataTypes: map(collectedData, (type, purposes) => ({
    NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
    NSPrivacyCollectedDataTypeLinked: true,
    NSPrivacyCollectedDataTypeTracking: false,
    NSPrivacyCollectedDataTypePurposes: purposes.map((purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`),
  })),
  NSPrivacyAccessedAPITypes: map(usedFunctions, (type, reason) => ({
    NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${type}`,
    NSPrivacyAccessedAPITypeReasons: [reason],
  })),
})

/** Code for the classes that the shell has generated. */
const swift = {
  'push tokens': `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
`,
  /**
   * Pushes with a text reach the app in another way. The app gets five seconds to store a push. If it never called
   * `finished`, iOS would send it fewer pushes.
   */
  'pushes with data only': `
    func application(_ application: UIApplication, didReceiveRemoteNotification userInfo: [AnyHashable: Any], fetchCompletionHandler finished: @escaping (UIBackgroundFetchResult) -> Void) {
        let hasText = (userInfo["aps"] as? [String: Any])?["alert"] != nil
        if !hasText {
            NotificationCenter.default.post(name: Notification.Name("didReceiveRemoteNotification"), object: nil, userInfo: userInfo)
        }
        DispatchQueue.main.asyncAfter(deadline: .now() + 5) { finished(.newData) }
    }
`,
  documents: '\nimport QuickLook',
  /** An open document would cover the PIN when the user comes back. */
  'open document': `
    func sceneDidEnterBackground(_ scene: UIScene) {
        if window?.rootViewController?.presentedViewController is QLPreviewController {
            window?.rootViewController?.dismiss(animated: false)
        }
    }
`,
}

/** Files that Xcode copies into the app, with their types. The firm adds the last one. */
const resources = {
  'PrivacyInfo.xcprivacy': 'text.xml',
  'InfoPlist.xcstrings': 'text.json.xcstrings',
  'GoogleService-Info.plist': 'text.plist.xml',
}

function completeProject(text: string, version: string) {
  let project = text
    .replaceAll(/(?<=IPHONEOS_DEPLOYMENT_TARGET = )[^;]+/g, (own) =>
      Number(own) > Number(oldestIos) ? own : oldestIos,
    )
    .replaceAll(/(?<=MARKETING_VERSION = )[^;]+/g, version)
  if (!project.includes('CODE_SIGN_ENTITLEMENTS')) {
    const place = 'INFOPLIST_FILE = App/Info.plist;'
    project = project.replaceAll(place, `CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\t${place}`)
  }
  if (!project.includes('-ObjC')) {
    // Firebase needs this option of the linker.
    const place = 'SDKROOT = iphoneos;'
    project = project.replaceAll(place, `OTHER_LDFLAGS = "-ObjC";\n\t\t\t\t${place}`)
  }
  const languages = VALID_LANGUAGES.filter((code) => !RegExp(`^\\s*${code},$`, 'm').test(project))
  project = insert(project, 'knownRegions = (', languages.map((code) => `\n\t\t\t\t${code},`).join(''))
  Object.entries(resources).forEach(([name, type], i) => (project = addResource(project, name, type, i)))
  return project
}

/** Xcode needs two ids: one for the file, and one for the copy in the app. */
function addResource(project: string, name: string, type: string, i: number) {
  const [file, use] = [0, 1].map((n) => `4B454C564F00000000000${i}0${n}`)
  if (project.includes(`/* ${name} in Resources */`)) return project
  const additions = {
    '/* Begin PBXFileReference section */': `\n\t\t${file} /* ${name} */ = {isa = PBXFileReference; lastKnownFileType = ${type}; path = "${name}"; sourceTree = "<group>"; };`,
    '/* Begin PBXBuildFile section */': `\n\t\t${use} /* ${name} in Resources */ = {isa = PBXBuildFile; fileRef = ${file} /* ${name} */; };`,
    '/* Info.plist */,': `\n\t\t\t\t${file} /* ${name} */,`,
    '/* Assets.xcassets in Resources */,': `\n\t\t\t\t${use} /* ${name} in Resources */,`,
  }
  return Object.entries(additions).reduce((text, [place, addition]) => insert(text, place, addition), project)
}

/** iOS opens the links in the app only if the web site has this file. */
const linksForSite = (appIDs: string[]) => {
  const excluded = ['*.pdf', `*/${pageWithoutScreen}`].map((page) => ({ '/': page, exclude: true }))
  return { applinks: { details: [{ appIDs, components: [...excluded, ...linkedPages.flatMap(patterns)] }] } }
}

/** Here "*" matches any text, "?" one character. The first pattern that matches an address decides. */
function patterns(page: string) {
  const [path, below] = page.split(/(?=\/\*+$)/) as [string, string?]
  if (below === '/*') return [{ '/': `*/${path}/*/*`, exclude: true }, { '/': `*/${path}/?*` }]
  return [{ '/': `*/${path}` }, ...(below ? [{ '/': `*/${path}/*` }] : [])]
}

import { existsSync, writeFileSync } from 'node:fs'
import { build, parse } from 'plist'
import { VALID_LANGUAGES } from '../../src/core/languages.ts'
import { bankingApps, collectedData, linkedPaths, oldestIos, reasons, usedFunctions } from './declarations.ts'
import { edit, inSwift, insert, insertBlock } from './edit.ts'

const folder = 'ios/App/App'
const write = (name: string, content: object) => writeFileSync(`${folder}/${name}`, build(content as any))
/** Keeps the other entries of the file, which may have been added by hand. */
const add = (name: string, entries: object) =>
  edit(`${folder}/${name}`, (text) => build({ ...(parse(text) as object), ...entries } as any))
const map = <Value, Result>(record: Record<string, Value>, change: (name: string, value: Value) => Result) =>
  Object.entries(record).map(([name, value]) => change(name, value))

interface Firm {
  appId: string
  version: string
  appGroup: string
  /** Links to these hosts open the app. */
  hosts: string[]
}

export function writeIos({ appId, version, appGroup, hosts }: Firm) {
  add('Info.plist', {
    CFBundleLocalizations: VALID_LANGUAGES,
    LSApplicationQueriesSchemes: bankingApps.map(({ ios }) => ios.replace('://', '')),
    ...Object.fromEntries(map(reasons, (name, { en }) => [name, en])),
  })
  writeFileSync(`${folder}/InfoPlist.xcstrings`, JSON.stringify(translatedReasons(), null, 2))
  write('PrivacyInfo.xcprivacy', privacyManifest())
  if (!existsSync(`${folder}/App.entitlements`)) write('App.entitlements', {})
  add('App.entitlements', {
    'aps-environment': 'development', // Xcode makes it "production" for the store
    'com.apple.developer.associated-domains': hosts.map((host) => `applinks:${host}`),
    'com.apple.security.application-groups': [appGroup],
  })
  edit(`${folder}/AppDelegate.swift`, (text) =>
    insertBlock(text, 'class AppDelegate: UIResponder, UIApplicationDelegate {', inSwift, 'push tokens', pushTokens),
  )
  edit(`${folder}/SceneDelegate.swift`, (text) => {
    const withImport = insertBlock(text, 'import UIKit', inSwift, 'documents', '\nimport QuickLook')
    const place = 'class SceneDelegate: UIResponder, UIWindowSceneDelegate {'
    return insertBlock(withImport, place, inSwift, 'open document', closeDocument)
  })
  edit('ios/App/App.xcodeproj/project.pbxproj', (text) => completeProject(text, version))
  writeFileSync('ios/apple-app-site-association', JSON.stringify(linksForSite(appId), null, 2))
}

/** Xcode generates a file for each language from this. */
const translatedReasons = () => ({
  sourceLanguage: 'en',
  strings: Object.fromEntries(
    map(reasons, (name, texts) => {
      const localizations = map(texts, (code, value) => [code, { stringUnit: { state: 'translated', value } }])
      return [name, { extractionState: 'manual', localizations: Object.fromEntries(localizations) }]
    }),
  ),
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

const pushTokens = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: deviceToken)
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
`
/** An open document would cover the PIN when the user comes back. */
const closeDocument = `
    func sceneDidEnterBackground(_ scene: UIScene) {
        if window?.rootViewController?.presentedViewController is QLPreviewController {
            window?.rootViewController?.dismiss(animated: false)
        }
    }
`

/** Files that Xcode copies into the app, with their types. The firm adds the last one. */
const resources = {
  'PrivacyInfo.xcprivacy': 'text.xml',
  'InfoPlist.xcstrings': 'text.json.xcstrings',
  'GoogleService-Info.plist': 'text.plist.xml',
}

function completeProject(text: string, version: string) {
  let project = text
    .replaceAll(/(?<=IPHONEOS_DEPLOYMENT_TARGET = )[^;]+/g, oldestIos)
    .replaceAll(/(?<=MARKETING_VERSION = )[^;]+/g, version)
  if (!project.includes('CODE_SIGN_ENTITLEMENTS')) {
    const place = 'INFOPLIST_FILE = App/Info.plist;'
    project = project.replaceAll(place, `CODE_SIGN_ENTITLEMENTS = App/App.entitlements;\n\t\t\t\t${place}`)
  }
  const languages = VALID_LANGUAGES.filter((code) => !RegExp(`^\\s*${code},$`, 'm').test(project))
  project = insert(project, 'knownRegions = (', languages.map((code) => `\n\t\t\t\t${code},`).join(''))
  Object.entries(resources).forEach(([name, type], i) => (project = addResource(project, name, type, i)))
  return project
}

/** Xcode needs two ids: one for the file, and one for the copy in the app. */
function addResource(project: string, name: string, type: string, i: number) {
  const [file, use] = [0, 1].map((n) => `4B454C564F00000000000${i}0${n}`)
  if (project.includes(file!)) return project
  const additions = {
    '/* Begin PBXFileReference section */': `\n\t\t${file} /* ${name} */ = {isa = PBXFileReference; lastKnownFileType = ${type}; path = "${name}"; sourceTree = "<group>"; };`,
    '/* Begin PBXBuildFile section */': `\n\t\t${use} /* ${name} in Resources */ = {isa = PBXBuildFile; fileRef = ${file} /* ${name} */; };`,
    '/* Info.plist */,': `\n\t\t\t\t${file} /* ${name} */,`,
    '/* Assets.xcassets in Resources */,': `\n\t\t\t\t${use} /* ${name} in Resources */,`,
  }
  return Object.entries(additions).reduce((text, [place, addition]) => insert(text, place, addition), project)
}

/** iOS opens the links in the app only if the web site has this file. */
const linksForSite = (appId: string) => {
  const paths = linkedPaths.flatMap((path) => [`*/${path}`, `*/${path}/*`])
  const components = [{ '/': '*.pdf', exclude: true }, ...paths.map((path) => ({ '/': path }))]
  return { applinks: { details: [{ appIDs: [`TEAM_ID.${appId}`], components }] } }
}

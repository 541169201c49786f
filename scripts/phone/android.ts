import { writeFileSync } from 'node:fs'
import { bankingApps, linkedPaths } from './declarations.ts'
import { edit, insert, insertBlock, inXml } from './edit.ts'

const folder = 'android/app/src/main'

interface Firm {
  appId: string
  version: string
  /** The colour that is visible until the first screen is drawn. */
  background: string
  /** Links to these hosts open the app. */
  hosts: string[]
}

export function writeAndroid({ appId, version, background, hosts }: Firm) {
  edit('android/app/build.gradle', (text) => text.replace(/(?<=versionName ")[^"]+/, version))
  edit(`${folder}/AndroidManifest.xml`, (text) => {
    const closed = text.includes(noBackup) ? text : insert(text, '<application', noBackup).replace(backup, '')
    const withLinks = insertBlock(closed, '</intent-filter>', inXml, 'links', links(hosts))
    return insertBlock(withLinks, '</application>', inXml, 'banking apps', queries)
  })
  edit(`${folder}/res/values/styles.xml`, (text) => {
    const item = `<item name="android:windowBackground">${background}</item>`
    return text.includes(item)
      ? text
      : insert(text, '<item name="android:background">@null</item>', `\n        ${item}`)
  })
  writeFileSync(`${folder}/res/xml/data_extraction_rules.xml`, extractionRules)
  writeFileSync('android/assetlinks.json', JSON.stringify(linksForSite(appId), null, 2))
}

const backup = /\n\s*android:allowBackup="true"/
/** Keeps the client's data out of backups. Android 12 and later need the rules for this, too. */
const noBackup = `
        android:allowBackup="false"
        android:dataExtractionRules="@xml/data_extraction_rules"`

const everything = ['root', 'file', 'database', 'sharedpref', 'external']
  .map((domain) => `        <exclude domain="${domain}" path="." />`)
  .join('\n')
const extractionRules = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>
${everything}
    </cloud-backup>
    <device-transfer>
${everything}
    </device-transfer>
</data-extraction-rules>
`

const queries = `
    <queries>
${bankingApps.map(({ android }) => `        <package android:name="${android}" />`).join('\n')}
    </queries>`

/** The site may have up to two folders before a path. In a pattern, ".*" matches only one folder. */
const patterns = linkedPaths.flatMap((path) =>
  ['/', '/.*/', '/.*/.*/'].flatMap((folders) => [`${folders}${path}`, `${folders}${path}/.*`]),
)
const links = (hosts: string[]) => `
            <intent-filter android:autoVerify="true">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="https" />
${hosts.map((host) => `                <data android:host="${host}" />`).join('\n')}
${patterns.map((pattern) => `                <data android:pathPattern="${pattern}" />`).join('\n')}
            </intent-filter>`

/** Android opens the links in the app only if the web site has this file. */
const linksForSite = (appId: string) => [
  {
    relation: ['delegate_permission/common.handle_all_urls'],
    target: {
      namespace: 'android_app',
      package_name: appId,
      sha256_cert_fingerprints: ['FINGERPRINT OF THE CERTIFICATE'],
    },
  },
]

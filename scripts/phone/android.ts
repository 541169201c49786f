import { existsSync, writeFileSync } from 'node:fs'
import { bankingApps, linkedPages, pageWithoutScreen } from './declarations.ts'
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
  edit('android/app/build.gradle', (text) => text.replace(/(?<=versionName\s*=?\s*")[^"]+/, version))
  edit(`${folder}/AndroidManifest.xml`, (text) => {
    const closed = Object.entries(noBackup).reduce(withAttribute, text)
    const withLinks = insertBlock(closed, '</intent-filter>', inXml, 'links', links(hosts))
    return insertBlock(withLinks, '</application>', inXml, 'banking apps', queries)
  })
  edit(`${folder}/res/values/styles.xml`, (text) => {
    const item = `<item name="android:windowBackground">${background}</item>`
    const old = /<item name="android:windowBackground">.*<\/item>/
    return old.test(text)
      ? text.replace(old, item)
      : insert(text, '<item name="android:background">@null</item>', `\n        ${item}`)
  })
  writeFileSync(`${folder}/res/xml/data_extraction_rules.xml`, extractionRules)
  const [code, inKotlin] = ['java', 'kotlin'].map((name) => `${folder}/${name}/${appId.replaceAll('.', '/')}`)
  const classes = [`${code}/MainActivity.java`, `${code}/MainActivity.kt`, `${inKotlin}/MainActivity.kt`]
  edit(classes.find((file) => existsSync(file)) ?? classes[0]!, (text) => {
    const parent = /(?<=extends |class MainActivity\s*:\s*)(Bridge|Link)Activity\b/ // in Java or in Kotlin
    if (!parent.test(text)) throw new Error('The class must extend LinkActivity.')
    return text.replace(parent, 'LinkActivity')
  })
  // Android Studio may have converted it, too
  if (!existsSync(`${code}/LinkActivity.kt`)) writeFileSync(`${code}/LinkActivity.java`, linkActivity(appId))
  const site = 'android/assetlinks.json'
  if (!existsSync(site)) writeFileSync(site, JSON.stringify(linksForSite(appId), null, 2)) // the firm completes it
}

/** Keeps the client's data out of backups. Android 12 and later need the rules for this, too. */
const noBackup = { allowBackup: 'false', dataExtractionRules: '@xml/data_extraction_rules' }

function withAttribute(manifest: string, [name, value]: [string, string]) {
  const attribute = `android:${name}="${value}"`
  const old = RegExp(`android:${name}="[^"]*"`)
  return old.test(manifest)
    ? manifest.replace(old, attribute)
    : insert(manifest, '<application', `\n        ${attribute}`)
}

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

const linkActivity = (appId: string) => `package ${appId};

import android.content.Intent;
import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

/**
 * Written by "npm run phone". Removes the data that a web page can add to a link. With such data, the app would take the
 * link for a push that the client has tapped.
 */
public class LinkActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        removeDataOfLink(getIntent());
        super.onCreate(savedInstanceState);
    }

    @Override
    protected void onNewIntent(Intent intent) {
        removeDataOfLink(intent);
        super.onNewIntent(intent);
    }

    private static void removeDataOfLink(Intent intent) {
        if (intent != null && Intent.ACTION_VIEW.equals(intent.getAction())) intent.replaceExtras((Bundle) null);
    }
}
`

/** A pattern can't exclude a single page. So all pages whose names are as short as this one open in the browser, too. */
const longerThan = (name: string) => `${'[^/]'.repeat(name.length)}[^/]+`

/**
 * The site may have up to two folders before a page. In a `pathPattern`, ".*" matches one folder, or everything at the
 * end. Only a `pathAdvancedPattern` can match a single folder at the end. Older phones than Android 12 ignore it, and
 * open such links in the browser.
 */
function patterns(page: string) {
  const [path, below] = page.split(/(?=\/\*+$)/) as [string, string?]
  const data = (attribute: string, folder: string, ends: string[]) =>
    ['/', `/${folder}/`, `/${folder}/${folder}/`].flatMap((folders) =>
      ends.map((end) => `                <data android:${attribute}="${folders}${path}${end}" />`),
    )
  if (below === '/*') return data('pathAdvancedPattern', '[^/]+', [`/${longerThan(pageWithoutScreen.split('/')[1]!)}`])
  return data('pathPattern', '.*', below ? ['', '/.*'] : [''])
}
const links = (hosts: string[]) => `
            <intent-filter android:autoVerify="true">
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="https" />
${hosts.map((host) => `                <data android:host="${host}" />`).join('\n')}
${linkedPages.flatMap(patterns).join('\n')}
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

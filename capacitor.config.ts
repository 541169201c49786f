// Read by the shell's own tool, which makes the native projects from it (see README).
const paper = '#FAF6EE'
const isAndroid = process.argv.includes('android') // cap sync android

export default {
  appId: 'sk.kelvo.app',
  appName: 'Kelvo',
  webDir: 'dist',
  backgroundColor: paper, // seen before the first screen is drawn
  android: { minWebViewVersion: 111 }, // see `build.target` of Vite
  // With an older web view Android shows this page. An iPhone would show it after any failed navigation.
  ...(isAndroid && { server: { errorPath: 'old-web-view.html' } }),
  plugins: {
    // Dark words. The phone goes back to this style after a page in the in-app browser.
    StatusBar: { style: 'LIGHT', backgroundColor: paper },
    SystemBars: { style: 'LIGHT' },
    FirebaseMessaging: { presentationOptions: [] }, // the app itself shows a push that arrives while it is open
  },
  experimental: {
    // Without the links Xcode mixes these two up with the packages that they need.
    ios: {
      spm: {
        packageOptions: {
          '@capacitor-firebase/analytics': { symlink: true },
          '@capacitor-firebase/messaging': { symlink: true },
        },
      },
    },
  },
}

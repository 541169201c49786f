// The settings of the native shell. `npm run phone` writes them into the native projects.
const paper = '#FAF6EE'
const isAndroid = process.argv.includes('android') // cap sync android

export default {
  appId: 'sk.kelvo.app',
  appName: 'Kelvo',
  webDir: 'dist',
  backgroundColor: paper, // visible until the first screen is drawn
  android: { minWebViewVersion: 117 }, // for `subgrid`; also in public/old-web-view.html
  // Android shows this page if its web view is too old. An iPhone would show it after every failed navigation.
  ...(isAndroid && { server: { errorPath: 'old-web-view.html' } }),
  plugins: {
    // Dark text. The phone returns to this style when the in-app browser closes.
    StatusBar: { style: 'LIGHT', backgroundColor: paper },
    SystemBars: { style: 'LIGHT' },
    FirebaseMessaging: { presentationOptions: [] }, // while the app is open, it shows pushes itself
  },
  experimental: {
    // Without symlinks Xcode confuses these two packages with packages that they depend on.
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

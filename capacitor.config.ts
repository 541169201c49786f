// Read by the shell's own tool, which makes the native projects from it (see README).
export default { appId: 'sk.kelvo.app', appName: 'Kelvo', webDir: 'dist' }

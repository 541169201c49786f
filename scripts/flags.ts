import { cpSync, existsSync, readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

const folder = '/country-flag-icons/3x2/'

/** Adds the flags of all countries, and their license, to the app's files. */
export const flags = (): Plugin => ({
  name: 'flags',
  configureServer(server) {
    server.middlewares.use(folder, (request, response, next) => {
      const name = /^\/[A-Z]{2}\.svg/.exec(request.url!)?.[0]
      if (!name || !existsSync(`node_modules${folder}${name}`)) return next()
      response.setHeader('Content-Type', 'image/svg+xml').end(readFileSync(`node_modules${folder}${name}`))
    })
  },
  writeBundle({ dir }) {
    const isFlag = (file: string) => !/\.[a-z]+$/.test(file) || /[A-Z]{2}\.svg$/.test(file)
    cpSync(`node_modules${folder}`, `${dir}${folder}`, { recursive: true, filter: isFlag })
    cpSync('node_modules/country-flag-icons/LICENSE', `${dir}/country-flag-icons/LICENSE`)
  },
})

import type { LoggedRequest } from '../sandbox/world'
import {
  button,
  expect,
  heading,
  isAt,
  open,
  page,
  phoneState,
  restart,
  sandbox,
  screen,
  scrollLikeIPhone,
  see,
  stayAway,
  test,
} from './app'

const articles = () => screen().getByRole('article')
const titles = () => articles().locator('b').allTextContents()
const article = (title: string) => articles().filter({ has: page.getByRole('button', { name: title }) })
const inHeader = (name: string) => page.getByRole('banner').getByRole('button', { name })
const end = 'Dostali ste sa na koniec zoznamu'
async function scrollToEnd() {
  await expect(async () => {
    await articles().last().scrollIntoViewIfNeeded()
    await expect(page.getByText(end)).toBeVisible({ timeout: 300 })
  }).toPass()
}

test('a guest scrolls through all articles, and a filter also finds those on later pages', async () => {
  await sandbox('POST faults', { path: '/api/v1/blog-posts-with-podcasts', status: 500, skip: 1, times: 2 })
  await page.goto('/#/guest/content')
  await see('Ako začať s malou sumou')
  await button('Videá').click()
  await button('Znova načítať').click()
  await expect.poll(titles).toEqual(['Poplatky zrozumiteľne', 'Prečo trhy kolíšu', 'Prvé kroky v aplikácii'])
  await article('Prečo trhy kolíšu').getByRole('button', { name: 'Obľúbené' }).click()
  await screen().getByRole('button', { name: 'Obľúbené' }).first().click()
  await expect.poll(titles).toEqual(['Prečo trhy kolíšu'])
  await button('Všetko').click()
  await scrollToEnd()
  expect(new Set(await titles()).size).toBe(33)
  expect(await titles()).toHaveLength(33)
})

test('the search for videos ends when the server repeats its last page', async () => {
  const path = '/api/v1/blog-posts-with-podcasts'
  const lastPage = await (await page.request.get(`/investment${path}?page=3`)).json()
  await sandbox('POST faults', { path, body: lastPage })
  await page.goto('/#/guest/content')
  await button('Videá').click()
  await see(end)
  const asked = (await sandbox('GET requests')).filter((request: { path: string }) => request.path === path)
  expect(asked.length).toBeLessThan(20)
})

for (const [list, path, first] of [
  ['content', '/api/v1/blog-posts-with-podcasts', 'Ako začať s malou sumou'],
  ['podcasts', '/api/v1/podcasts', 'Koľko si mesačne odkladať'],
] as const)
  test(`the list of ${list} and its new items load again if they have failed behind the phone's control centre`, async () => {
    const fault = { path, delay: 300, status: 504 }
    await sandbox('POST faults', fault)
    await page.goto(`/#/guest/${list}`)
    await page.evaluate(() => phone.cover())
    await see('Znova načítať')
    await sandbox('DELETE faults')
    await page.evaluate(() => phone.uncover())
    await see(first)

    let failures = 0
    page.on('response', (response) => (failures += Number(response.status() === fault.status)))
    await sandbox('POST faults', fault)
    await stayAway(5)
    await page.evaluate(() => phone.cover())
    await expect.poll(() => failures, 'the failed request is sent again').toBe(2)
    await sandbox('DELETE faults')
    await sandbox('DELETE requests')
    await page.evaluate(() => phone.uncover())
    const requests = async (): Promise<LoggedRequest[]> => sandbox('GET requests')
    await expect
      .poll(async () => (await requests()).some((one) => one.path === path && one.query.page === '1'))
      .toBe(true)
  })

test('closing an article returns to the same position in the list, and marks it as read', async () => {
  await open('zuzana', '/guest/content')
  await scrollToEnd()
  const row = article('Splácať hypotéku')
  await row.scrollIntoViewIfNeeded()
  const place = async () => Math.round((await row.boundingBox())!.y)
  const before = await place()
  await sandbox('DELETE requests')
  await row.getByText('Splácať hypotéku').click()
  await isAt('/guest/news/hypoteka-a-investovanie')
  await heading('Splácať hypotéku').waitFor()
  await inHeader('Späť').click()
  await expect.poll(place).toBe(before)
  expect((await phoneState()).preferences.readBlogs).toBe('["hypoteka-a-investovanie"]')
  const asked = (await sandbox('GET requests')).map(({ path }: { path: string }) => path)
  expect(asked.filter((path: string) => path.includes('with-podcasts'))).toEqual([])
})

test('after ten minutes the list loads the new article, and stays at the article that the user has read', async () => {
  await scrollLikeIPhone()
  let newest = ''
  await page.route(/with-podcasts.*&page=1&/, async (route) => {
    const { data } = await (await route.fetch()).json()
    if (!newest) await route.fulfill({ json: { data: data.slice(1) } })
    else await route.fulfill({ json: { data: [{ ...data[0], title: newest }, ...data.slice(1)] } })
  })
  await page.goto('/#/guest/content')
  await scrollToEnd()
  const row = article('Splácať hypotéku')
  await row.scrollIntoViewIfNeeded()
  const place = async () => Math.round((await row.boundingBox())!.y)
  const before = await place()
  await row.getByText('Splácať hypotéku').click()
  await heading('Splácať hypotéku').waitFor()
  newest = 'Článok z dnešného rána'
  await stayAway(600)
  await inHeader('Späť').click()
  await expect(article(newest)).toBeAttached()
  await expect.poll(place).toBe(before)

  newest = 'Článok z večera'
  await stayAway(600) // the list is open meanwhile
  await expect(article(newest)).toBeAttached()
  await expect.poll(place).toBe(before)
})

test('articles can be marked as favourites in the list and on their page, and are shown offline', async () => {
  await open('zuzana', '/guest/content')
  await article('Rezerva na zlé časy').getByRole('button', { name: 'Obľúbené' }).click()
  await article('Poplatky zrozumiteľne').getByText('Poplatky').click()
  await heading('Poplatky zrozumiteľne').waitFor()
  await inHeader('Obľúbené').click()
  await expect(inHeader('Obľúbené')).toHaveAttribute('aria-pressed', 'true')
  await sandbox('POST faults', { path: '/**', kind: 'drop' })
  await restart('/guest/content')
  await button('Znova načítať').waitFor()
  await inHeader('Obľúbené').click()
  await expect.poll(titles).toEqual(['Poplatky zrozumiteľne', 'Rezerva na zlé časy'])
  await article('Rezerva na zlé časy').getByRole('button', { name: 'Obľúbené' }).click()
  await expect.poll(titles).toEqual(['Poplatky zrozumiteľne'])
})

/** Replaces the content of an article on the server. */
async function write(id: string, content: (site: string) => string) {
  const path = `/api/v1/blog/posts/${id}`
  const { data } = await (await page.request.get(`/investment${path}?locale=sk`)).json()
  await sandbox('POST faults', { path, body: { data: { ...data, content: content(new URL(data.url).origin) } } })
}
const later = (seconds: number) =>
  page.evaluate((skipped) => {
    const { now } = Date
    Date.now = () => now() + skipped
  }, seconds * 1000)
/** In steps of 100 seconds, because the test itself also takes time. */
const reported = async () =>
  (await phoneState()).events
    .filter(({ name }) => name === 'app_content')
    .map(({ properties: { type, id, duration } }) => `${type} ${id}: ${Math.floor(Number(duration) / 100) * 100}`)

/** Browsers from before the middle of 2025 don't escape attributes in `innerHTML`: `alt="<b>"`. */
const useOldBrowser = () =>
  page.addInitScript(() => {
    const { get, set } = Object.getOwnPropertyDescriptor(Element.prototype, 'innerHTML')!
    const unescape = (attribute: string) => attribute.replaceAll('&lt;', '<').replaceAll('&gt;', '>')
    Object.defineProperty(Element.prototype, 'innerHTML', {
      get() {
        return get!.call(this).replace(/="[^"]*"/g, unescape)
      },
      set,
    })
  })

test('in an article links open, pictures can be enlarged, and scripts do not run', async () => {
  await useOldBrowser()
  await write(
    'deti-a-peniaze',
    (site) => `<p><a href="${site}/_sandbox/web/sk/blog/poplatky-zrozumitelne?from=a">Ďalej</a>
      <a href="https://elsewhere.test/sk/blog/x">Inde</a> <a href="javascript:document.title='run'">Nič</a>
      <img src="${site}/_sandbox/files/graf.png" alt="Graf" onload="document.title = 'run'">
      <img src="${site}/_sandbox/files/graf.png" alt="<table onload=document.title='run' >"></p>`,
  )
  await page.goto('/#/guest/news/deti-a-peniaze')
  await page.getByRole('link', { name: 'Inde' }).click()
  await expect.poll(async () => (await phoneState()).opened).toMatchObject([{ how: 'in-app', url: /elsewhere/ }])
  await page.getByText('Nič').click()
  await page.getByRole('img', { name: 'Graf' }).click()
  const picture = page.locator('ion-modal').getByRole('img', { name: 'Graf' })
  const width = async () => Math.round((await picture.boundingBox())!.width)
  await expect.poll(width).toBe(350)
  await picture.dblclick()
  await expect.poll(width).toBe(875)
  await page.keyboard.press('Escape')
  await expect(picture).toBeHidden()
  await expect(page).toHaveTitle(/^Ako učiť deti/)

  await later(100)
  await page.getByRole('link', { name: 'Ďalej' }).click()
  await isAt('/guest/news/poplatky-zrozumitelne')
  expect(await reported()).toEqual(['blog deti-a-peniaze: 100'])
  await inHeader('Späť').click()
  await heading('Ako učiť deti o peniazoch').waitFor()
  await button('Zdieľajte do sveta').click()
  await expect.poll(async () => (await phoneState()).shared).toMatchObject([{ url: /blog\/deti-a-peniaze$/ }])
})

test('an article shows videos in frames, but no page that such a frame redirects to', async () => {
  await page.route('https://www.youtube.com/**', (route) => {
    const app = new URL(page.url()).origin
    if (route.request().url().endsWith('/away')) return route.fulfill({ status: 302, headers: { location: app } })
    return route.fulfill({ contentType: 'text/html', body: 'Video' })
  })
  const frame = (video: string) => `<iframe src="https://www.youtube.com/embed/${video}"></iframe>`
  await write('deti-a-peniaze', () => frame('film') + frame('away'))
  await page.goto('/#/guest/news/deti-a-peniaze')
  await expect(page.frameLocator('iframe >> nth=0').getByText('Video')).toBeVisible()
  await expect
    .poll(() => page.frames().map((shown) => new URL(shown.url()).protocol))
    .toEqual(['http:', 'https:', 'chrome-error:'])
})

test('the watching time of a video is counted from its start, and reported once', async () => {
  await open('zuzana', '/guest/news/poplatky-zrozumitelne')
  await button('Prehrať video').waitFor()
  await later(100)
  await button('Prehrať video').click()
  await later(200)
  await page.evaluate(() => phone.endVideo())
  await expect.poll(reported).toEqual(['video poplatky-zrozumitelne: 200'])
  await later(100)
  await inHeader('Späť').click()
  await isAt('/guest/content')
  expect(await reported()).toHaveLength(1)
})

test('the address of a deleted article opens the list of articles', async () => {
  await page.goto('/#/guest/news/missing-article')
  await isAt('/guest/content')
  await see('Ako začať s malou sumou')
})

test('a drawing replaces a photo that fails to load', async () => {
  await page.route('**/*.png', (route) => route.abort())
  await open('zuzana', '/guest/content')
  const photo = articles().first().locator('img')
  await expect(photo).toHaveAttribute('src', /^data:image\/svg/)
  expect(await photo.evaluate((img: HTMLImageElement) => img.naturalWidth)).toBeGreaterThan(0)
})

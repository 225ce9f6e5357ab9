import { beforeEach, expect, it, vi } from 'vitest'
import { settings } from './settings'
import { ossUpload } from './upload'

/**
 * `vi.mock` is lifted above the imports, so the functions its factories use have to be created by
 * `vi.hoisted`.
 */
const { multipartUpload, fetchService } = vi.hoisted(() => ({
  multipartUpload: vi.fn(),
  fetchService: { sysFileSave: vi.fn(), o_upload: vi.fn() },
}))
vi.mock('ali-oss', () => ({ default: class { multipartUpload = multipartUpload } }))
vi.mock('./service', () => ({ fetchService }))
vi.mock('./session', () => ({ userId: () => '42' }))

const formWith = (name: string) => {
  const form = new FormData()
  form.append('file', new File(['abc'], name))
  return form
}

beforeEach(() => {
  // Only `Date` is faked, and it stands still, so all uploads of a test fall into one millisecond
  // while promises run on. Month 2 is March, hence "202603" below.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 2, 9) })
  Object.assign(settings, { ossBucket: 'files', ossPublicBase: 'https://files.test/' })
  multipartUpload.mockReset().mockResolvedValue({})
  fetchService.sysFileSave.mockReset().mockImplementation(async record => ({ code: 0, data: { ...record, fileId: 'f1' } }))
})

it('gives files of one millisecond places of their own', async () => {
  const uploads = []
  // The third name puts a "#" and a Chinese character into the extension, the fourth has no
  // extension at all.
  for (const name of ['a.jpg', 'b.jpg', 'c.图#1', 'd'])
    uploads.push(await ossUpload.o_upload(formWith(name)))
  const names = multipartUpload.mock.calls.map(([name]) => name)
  expect(new Set(names).size).toBe(4)
  expect(names[0]).toMatch(/^APP\/42\/202603\/\d{13}_\.jpg$/)
  expect(uploads[0]).toEqual({ code: 0, message: '', data: { fileId: 'f1', fileName: 'a.jpg', totalBytes: 3, desc: `https://files.test/${names[0]}` } })
  // The address must lead to the file whatever its name holds.
  expect(uploads.map(({ data }) => decodeURIComponent(new URL(data.desc).pathname.slice(1)))).toEqual(names)
})

it('enters no file that was not stored, and fails when one could not be entered', async () => {
  // The first failure has the code that becomes a message for the user. The second has none, and
  // must still reject before `sysFileSave` is reached.
  multipartUpload.mockRejectedValueOnce({ code: 'ConnectionTimeoutError' })
  expect(await ossUpload.uploadToOss(new File([], 'a.jpg'))).toEqual({ code: 201, msg: '连接超时' })
  multipartUpload.mockRejectedValueOnce(new Error('refused'))
  await expect(ossUpload.o_upload(formWith('a.jpg'))).rejects.toBeDefined()
  expect(fetchService.sysFileSave).not.toHaveBeenCalled()
  // Here the upload itself succeeds, through the default answer, and only the registration answers
  // with a code other than 0.
  fetchService.sysFileSave.mockResolvedValueOnce({ code: 1 })
  await expect(ossUpload.o_upload(formWith('a.jpg'))).rejects.toBeDefined()
})

it('takes the way over our own server where there is no bucket', async () => {
  settings.ossBucket = undefined
  fetchService.o_upload.mockResolvedValueOnce({ code: 0, data: { desc: 'https://main.test/a.jpg' } })
  // The array also shows that the first file is taken out of a list.
  expect(await ossUpload.uploadToOss([new File([], 'a.jpg')])).toEqual({ fileUrl: 'https://main.test/a.jpg' })
  expect(multipartUpload).not.toHaveBeenCalled()
})

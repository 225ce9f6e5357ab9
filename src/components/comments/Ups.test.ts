/*
 * Mounts the like button with requests that stay open until the test answers them, so that it can
 * choose the order of the replies. Both requests put their resolvers into one array.
 */
import { expect, it, vi } from 'vitest'
import { createApp, h } from 'vue'
import type { ApiResponse } from '@/core/service'
import { newsComments } from './families'
import Ups from './Ups.vue'

it('likes a comment once, and a late state answer leaves it liked', async () => {
  const answers: ((reply: ApiResponse) => void)[] = []
  const ask = () => new Promise<ApiResponse>(done => answers.push(done))
  const like = vi.fn(ask)
  const counted = vi.fn()
  const root = document.createElement('div')
  createApp(() => h(Ups, { family: { ...newsComments('1'), liked: ask, like }, commentId: 'c', onUpdateUpsAdd: counted })).mount(root)
  const button = root.querySelector('button')!

  button.click()
  button.click()
  expect(like).toHaveBeenCalledTimes(1)
  // The like is answered first, though it was asked second: entry 0 belongs to the question
  // whether the user likes the comment.
  answers[1]({ code: 0, message: '', data: null })
  await vi.waitFor(() => expect(counted).toHaveBeenCalledTimes(1))
  answers[0]({ code: 0, message: '', data: false })
  // Lets the callbacks of the late answer run; without this the check could pass before they had
  // any effect.
  await new Promise(resolve => setTimeout(resolve))
  expect(button.getAttribute('aria-pressed')).toBe('true')

  button.click()
  expect(like).toHaveBeenCalledTimes(1)
})

import type { Component } from 'vue'
import { createApp, h, ref, watch } from 'vue'
import { onBack } from '@/core/back'
import { inTurn } from '@/core/messages'
import { useSession } from '@/core/session'
import type { DateRange } from './dateColumns'

/**
 * Shows one question and waits for its answer; null when the user gives up, by the back key too.
 * The kit's dialogs and pickers arrive with the first question. A question stays when the screen under it changes, and
 * goes with the session in which it was asked.
 */
function ask<T>(load: () => Promise<{ default: Component }>, props: object): Promise<T | null> {
  return inTurn(async () => {
    const { default: question } = await load()
    return new Promise<T | null>((resolve) => {
      const show = ref(true)
      const answer = (value: T | null) => {
        forget()
        stop()
        show.value = false
        resolve(value)
      }
      const forget = onBack(() => answer(null))
      const stop = watch(() => useSession().token, token => token || answer(null))
      const app = createApp(() => h(question, { ...props, show: show.value, onAnswer: answer, onClosed: () => app.unmount() }))
      app.mount(document.createElement('div'))
    })
  })
}

interface Words {
  title?: string
  ok?: string
  cancel?: string
  /** What can't be undone is confirmed on the left: a hasty tap gives up. */
  okFirst?: boolean
}

export const confirmBox = async (text: string, words: Words = {}) =>
  await ask<true>(() => import('./QuestionBox.vue'), { title: '温馨提示', text, ...words }) ?? false

/** The typed text, which may be empty. */
export const promptBox = (title: string, { text = '', hint = '', ...words }: { text?: string, hint?: string } & Omit<Words, 'title'> = {}) =>
  ask<string>(() => import('./QuestionBox.vue'), { title, text, hint, ...words })

/** One entry of a list, from a sheet of rows or from a wheel. */
export const choose = <T extends { content: string }>(title: string, items: T[], how: { wheel?: boolean, now?: T } = {}) =>
  ask<T>(() => how.wheel ? import('./ChoiceWheel.vue') : import('./ChoiceSheet.vue'), { title, items, now: how.now })

export interface TreeNode { label: string, children?: TreeNode[] }

/** One entry of a tree, with those above it, from the top down. */
export const chooseInTree = <T extends TreeNode>(title: string, nodes: T[]) =>
  ask<T[]>(() => import('./TreeWheel.vue'), { title, nodes })

export const pickDate = (range: DateRange & { title?: string }) =>
  ask<Date>(() => import('./DateWheel.vue'), range)

// The old classes that the texts may use.
import '@/styles/legacy.css'
import DOMPurify from 'dompurify'

/** Server HTML without anything that runs, posts, or changes the page around it. */
export const clean = (html: string) => DOMPurify.sanitize(html, {
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select'],
  // An id or name in the page is a global variable, in the place of the phone's functions for one.
  FORBID_ATTR: ['id', 'name'],
  // "webs:" is what the editors' tool writes for "http:".
  ALLOWED_URI_REGEXP: /^(?:(?:https?|webss?|tel|mailto):|[^a-z]|[a-z+.-]+(?:[^a-z+.\-:]|$))/i,
})

// The control kit's messages, in a chunk of their own: the first screen shows without them.
import 'vant/es/dialog/style'
import 'vant/es/toast/style'

export { closeDialog, showDialog } from 'vant/es/dialog'
export { closeToast, showToast } from 'vant/es/toast'

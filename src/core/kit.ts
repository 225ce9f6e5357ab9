// The control kit's alerts, in a chunk of their own: the first screen shows without them.
import 'vant/es/dialog/style'

export { closeDialog, showDialog } from 'vant/es/dialog'

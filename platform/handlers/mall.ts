/*
 * Runs the mall where points buy coupons and goods, from the shop lists to orders, bookings, a
 * timed offer and the proposals of merchants. The record sets build on one another: products look
 * up the names of their stores, orders are made from products found by name, and the sample
 * cancellations come from orders. An order then moves through its states as the handlers for use,
 * booking and cancelling update it. Buying also writes to the spendings kept in ./mine, whose
 * myIntegral tells whether the member has enough points.
 */
import { sampleAddress } from '../contents'
import type { Values } from '../data'
import { day, now, pageOf, records, refuse, reply } from '../data'
import type { Thing } from '../goods'
import type { User } from '../people'
import { people } from '../people'
import { myIntegral, spendings } from './mine'

// Stores and what they sell

interface Store extends Values { groupId: string, key: string, type: string, name: string, introduce: string }

/**
 * The second argument is the number of a scene picture, not a count.
 */
const about = (what: string, picture: number) =>
  `<p>${what}</p><p><img src="${sampleAddress(`scene-${picture}.svg`)}"></p><p>党员凭积分兑换的券，在店内出示即可使用。</p><p>营业时间：每天8:30至20:00</p>`

/**
 * Position picks the pictures, so moving a row changes them: the third store (nr 2) shows scene-22
 * in its text and scene-7 as its logo. The groupId is also what the goods below name as their
 * storeId.
 */
const stores = records<Store>(() => [
  ['farm-aid', '0', '助农兴村馆', '山里的好东西，由驻村工作队直接送到社区。'],
  ['canteen', '1', '望桥社区食堂', '社区党支部办的食堂：一荤两素一汤，老人半价，外卖小哥热饭免费。'],
  ['lake-inn', '1', '澄湖小馆', '湖边的老字号，雾桥人的早餐从这里开始。'],
  ['closed', '1', '柳岸茶点铺', '装修中。'],
  ['co-op', '2', '松溪村合作社', '三年修通八里产业路，松溪的山货进了城。'],
  ['service', '2', '岚桥便民服务站', '理发、缝补、修伞、磨刀，小事不出社区。'],
  ['books', '3', '澄湖书房', '十二小时不打烊的书房，党员读书会每周三晚上在这里。'],
  ['sports', '4', '市民健身中心', '羽毛球、游泳、健步走，动起来。'],
  ['bus', '4', '雾桥公交', '坐公交，看雾桥。'],
  ['kids', '5', '小脚丫亲子馆', '即将开业。'],
].map(([groupId, type, name, text], nr) => ({
  groupId,
  key: groupId,
  type,
  name,
  introduce: about(text, nr + 20),
  logo: sampleAddress(`scene-${nr * 3 + 1}.svg`),
  url: groupId === 'farm-aid' ? sampleAddress('poster-11-助农兴村馆-山里的好东西.svg') : '',
})), 'groupId')

/**
 * Type 0, which is the farm-aid hall alone, stays out of the list even when it is asked for.
 * Without a type the other stores are listed together. String() lets the type arrive as a number
 * or as text.
 */
export const mallGetStoreListDto = ({ type, ...query }: Values) => stores.page(query, row => row.type !== '0' && (!type || row.type === String(type)))
export const mallGetStore = ({ id }: Values) => stores.get(id)

/**
 * The price is in points, and 0 for the goods of the farm-aid hall.
 */
interface Product extends Values { productId: string, productName: string, storeId: string, pointPrice: number, nowStock: number, sales: number }
type Goods = [storeId: string, productName: string, thing: Thing, pointPrice: number, nowStock: number, more?: Values]

/**
 * No store has the id quiz, so this coupon gets the fallback store name in productOf. Its price is
 * repeated in the picture address of mallProductHybPage; change both together.
 */
const quizCoupon: Goods = ['quiz', '补答题券', 'ticket', 150, 999, { categoryKey: 'BDT_KEY' }]
/**
 * Goods that carry this flag start their orders in state 4 instead of 1 and get a third line in
 * their description.
 */
const booked = { sfyy: '1' }

/**
 * The number of a product is its position here plus one, because the quiz coupon goes first as
 * product-0. A row put in the middle therefore shifts the ids, pictures and sales figures of those
 * after it; new goods belong at the end.
 */
const range: Goods[] = [
  ['canteen', '双人早餐券', 'meal', 60, 86],
  ['canteen', '热豆浆一杯', 'cup', 20, 200],
  ['canteen', '长者营养午餐券', 'meal', 80, 40],
  ['canteen', '社区大锅菜家庭套餐', 'rice', 300, 12],
  ['lake-inn', '桂花拿铁', 'cup', 160, 30],
  ['lake-inn', '湖鲜四人餐（需预约）', 'meal', 900, 6, booked],
  ['co-op', '高山茶油500毫升', 'oil', 260, 25],
  ['co-op', '土鸡蛋30枚', 'eggs', 180, 18],
  ['co-op', '松溪新米5公斤', 'rice', 420, 33],
  ['co-op', '百花蜂蜜', 'honey', 520, 0],
  ['co-op', '明前绿茶礼盒', 'tea', 1280, 9],
  ['service', '理发券', 'ticket', 80, 60],
  ['service', '爱心雨伞', 'umbrella', 240, 44],
  ['service', '上门空调清洗（需预约）', 'ticket', 600, 15, booked],
  ['books', '阅读月卡', 'book', 120, 50],
  ['books', '《雾桥地方志》精装本', 'book', 680, 20],
  ['books', '读书会下午茶', 'cup', 90, 16],
  ['books', '全年借阅卡', 'book', 5000, 5],
  ['sports', '羽毛球场地两小时（需预约）', 'racket', 200, 24, booked],
  ['sports', '健身体验券', 'ticket', 50, 100],
  ['sports', '游泳季卡', 'ticket', 2600, 8],
  ['bus', '一日畅行券', 'bus', 40, 300],
  ['bus', '党史主题线路车票', 'bus', 100, 45],
  ['bus', '乘车月卡', 'bus', 800, 30],
  ['farm-aid', '茶坪村野生蜂蜜', 'honey', 0, 40],
  ['farm-aid', '松溪村冷榨茶油', 'oil', 0, 60],
  ['farm-aid', '北岭镇高山云雾茶', 'tea', 0, 25],
  ['farm-aid', '林下散养土鸡蛋', 'eggs', 0, 80],
]

/**
 * The figures come from the position: product-3 has 3 * 37 % 100 = 11 sales. The three album
 * pictures are joined into one text with commas. Inside that callback more is a number that hides
 * the outer more, which is spread at the end to add the category or the booking flag.
 */
const productOf = ([storeId, productName, thing, pointPrice, nowStock, more]: Goods, nr: number): Product => ({
  productId: `product-${nr}`,
  productName,
  storeId,
  storeName: stores.find(storeId)?.name ?? '岚桥超市',
  pointPrice,
  nowStock,
  sales: (nr * 37) % 100,
  pic: sampleAddress(`goods-${thing}-${nr}.svg`),
  albumPics: [0, 1, 2].map(more => sampleAddress(`goods-${thing}-${nr + more}.svg`)).join(),
  expireStartTimeStr: day(20),
  expireEndTimeStr: day(-60),
  detailMobileHtml: storeId === 'quiz'
    ? '<p>兑换后，可以补答一天错过的每日一答。</p><p>在“兑换记录”里点击“立即使用”，从答题日历中选择日期。</p>'
    : `<p><b>${productName}</b></p><p>1. 每人每月限兑换两份。</p><p>2. 到店出示券码，由工作人员核销。</p>${more?.sfyy ? '<p>3. 请至少提前一天预约。</p>' : ''}<p><img src="${sampleAddress(`goods-${thing}-${nr + 3}.svg`)}"></p>`,
  ...more,
})
/**
 * This needs stores, since productOf looks up the store name while it builds a row. The name is
 * stored with the product and would not follow a later change of the store.
 */
const products = records<Product>(() => [quizCoupon, ...range].map(productOf), 'productId')

/**
 * Both limits count as inside the range. A blank lower limit becomes 0 and a blank upper one
 * Infinity, so an empty query lets everything through.
 */
const isWanted = ({ pointPriceStart, pointPriceEnd, storeId }: Values) => (row: Product) => (!storeId || row.storeId === storeId)
  && row.pointPrice >= Number(pointPriceStart || 0) && row.pointPrice <= Number(pointPriceEnd || Infinity)

/**
 * The quiz coupon has a list of its own in mallProductHybPage, and the farm-aid goods are reached
 * through mallProductInfoPage with their storeId.
 */
export const mallProductHotPage = (query: Values) =>
  products.page(query, row => !['quiz', 'farm-aid'].includes(row.storeId) && isWanted(query)(row))
/**
 * The banner goes on a copy of the row, so the product keeps its own picture elsewhere.
 */
export const mallProductHybPage = () =>
  products.all(row => row.storeId === 'quiz').map(row => ({ ...row, pic: sampleAddress('poster-33-补答题券-150积分，补一天的答题.svg') }))
export function mallProductInfoPage(query: Values) {
  const found = products.all(isWanted(query))
  // Any other saleOrder leaves the goods in the order in which they are stored.
  if (query.saleOrder === 'desc')
    found.sort((one, other) => other.sales - one.sales)
  // The count covers everything found, not just this page, so that the client knows when to stop
  // asking.
  return reply({ data: pageOf(found, query), count: found.length })
}
export const mallGetProductInfo = ({ id }: Values) => products.get(id)

// Orders. Their states: 1 to be used, 2 used, 4 to be booked, 5 booking asked for, 6 booking refused, 7 taken back, 9 expired

interface Order extends Values { id: string, userId: string, goodsId: string, status: number, yuyueRecords: Values[] }

/**
 * Makes an order that was placed the given number of days back. The product is found by the
 * beginning of its name, so "羽毛球场地" is enough for "羽毛球场地两小时（需预约）". The first match wins, and a
 * name that matches nothing fails at the first use of product.
 */
const orderOf = (userId: string, goodsName: string, status: number, back: number, more: Values = {}): Order => {
  const product = products.all(row => row.productName.startsWith(goodsName))[0]
  // The coupon key joins the user, the days back and the product number, each of the last two
  // padded to three digits: user 1002, 3 days back and product-6 give LQ1002003006. The coupon is
  // valid for 60 days, so the sample that is 70 days old ended 10 days ago, which fits its state
  // 9.
  return {
    id: `order-${userId}-${back}-${product.productId}`,
    userId,
    goodsId: product.productId,
    goodsName: product.productName,
    pic: product.pic,
    albumPics: product.albumPics,
    totalPoint: product.pointPrice,
    categoryKey: product.categoryKey,
    createTime: now(back),
    validTimeStart: `${day(back)} 00:00:00`,
    validTimeEnd: `${day(back - 60)} 00:00:00`,
    status,
    cuponKey: `LQ${userId}${String(back).padStart(3, '0')}${product.productId.slice(8).padStart(3, '0')}`,
    yuyueRecords: [],
    ...status === 2 && { useDate: now(back - 1) },
    ...more,
  }
}
/** For a day so many days ahead. */
const booking = (ahead: number, note = '') => ({ yuyueRecords: [{ id: `booking-${ahead}`, yuyueDate: `${day(-ahead)} 00:00:00`, mobile: '13800001001', note }] })

/** The quiz marks the coupon that paid for it. */
export const orders = records<Order>(() => people.all().flatMap(({ id }) => [
  orderOf(id, '双人早餐券', 1, 0),
  orderOf(id, '补答题券', 1, 1),
  orderOf(id, '羽毛球场地', 1, 2, booking(3, '四个人，需要两副球拍')),
  orderOf(id, '湖鲜四人餐', 4, 3),
  orderOf(id, '上门空调清洗', 5, 4, booking(5, '两台挂机')),
  orderOf(id, '羽毛球场地', 6, 6),
  orderOf(id, '上门空调清洗', 7, 8),
  orderOf(id, '阅读月卡', 2, 12),
  orderOf(id, '补答题券', 2, 15, { bdtData: day(20) }),
  orderOf(id, '湖鲜四人餐', 2, 20, booking(-18)),
  orderOf(id, '理发券', 9, 70),
  ...Array.from({ length: 14 }, (_, nr) => orderOf(id, ['热豆浆', '一日畅行券', '健身体验券'][nr % 3], 2, 80 + 9 * nr)),
]))

/**
 * The status may come as text, while orders hold a number, hence the conversion. Without one, the
 * member sees orders in every state.
 */
export const mallOrderPage = ({ status, ...query }: Values, user: User) =>
  orders.page(query, row => row.userId === user.id && (!status || row.status === Number(status)))
export const mallGetOrderDetail = ({ id }: Values) => orders.get(id)
export const getOrderStatus = ({ id }: Values) => ({ status: orders.get(id).status })
export const mallGetProductOrderInfo = ({ productId }: Values) => products.get(productId)

/**
 * Both checks come before the first change, so a refused order leaves stock and points as they
 * were. They count on refuse not returning, since nothing else stops the function.
 */
export function mallCreateOrder({ goodsId }: Values, user: User) {
  const product = products.get(goodsId)
  if (product.nowStock <= 0)
    refuse('来晚了一步，商品已兑完')
  if (myIntegral(user).totalScore < product.pointPrice)
    refuse('积分不足')
  // This lowers the stock on the product record itself, so the next buyer is checked against the
  // new figure.
  product.nowStock--
  spendings.add({ userId: user.id, mallName: product.storeName, mallPic: product.pic, name: product.productName, score: product.pointPrice })
  // The id from orderOf is not kept, because it would be the same for a second order of this
  // product: both are 0 days back.
  return orders.add({ ...orderOf(user.id, product.productName, product.sfyy ? 4 : 1, 0), id: '' })
}

export const mallOrderCost = ({ orderId }: Values) => void orders.update(orderId, { status: 2, useDate: now() })

/**
 * Replaces the bookings instead of adding to them, so an order has one at a time. The client sends
 * just the day, and midnight is appended to match the format of the samples.
 */
export function mallOrderYuyue({ orderId, yuYueDate, mobile, note }: Values) {
  orders.update(orderId, { status: 5, yuyueRecords: [{ id: `booking-${Date.now()}`, yuyueDate: `${yuYueDate} 00:00:00`, mobile, note }] })
  return reply({ message: '预约已提交，请等待商家确认' })
}
export function updateYuyueRecord({ id, yuyueDate, mobile, note }: Values, user: User) {
  // The request names the booking but not its order. Sample bookings such as booking-3 have the
  // same id for each member, so the search has to be narrowed to the orders of this user first.
  const order = orders.all(row => row.userId === user.id).find(({ yuyueRecords }) => yuyueRecords.some(row => row.id === id)) ?? refuse('预约不存在')
  order.yuyueRecords = [{ id, yuyueDate: `${yuyueDate} 00:00:00`, mobile, note }]
  return reply({ message: '预约已修改' })
}

/**
 * Each sample order in state 6 or 7 gets two rows, the latest cancellation and an earlier one, so
 * that its history has more than one entry.
 */
const cancellations = records<Values>(() => orders.all(({ status }) => status === 6 || status === 7).flatMap(({ id, status }) => [
  { id: `cancel-${id}`, orderId: id, createTime: now(5), cancelDate: now(4), cancelKey: status === 6 ? '4' : '1', cancelNote: status === 6 ? '当天场地检修' : '' },
  { id: `earlier-${id}`, orderId: id, createTime: now(9), cancelDate: now(8), cancelKey: '3', cancelNote: '下雨，改天再去' },
]))

/**
 * The cancellation is recorded while the order still has its old state. If the set is being filled
 * at that moment, its samples do not take this order for one cancelled before.
 */
export function mallOrderCancelYuyue({ orderId, cancelKey, cancelNote }: Values) {
  cancellations.add({ orderId, cancelKey, cancelNote, cancelDate: now() })
  orders.update(orderId, { status: 7, yuyueRecords: [] })
}
/**
 * State 6 means that the merchant refused and 7 that the member withdrew, and the note is worded
 * to suit. It is put on copies, for the answer alone.
 */
export const mallGetOrdersWithCancel = (query: Values, user: User) => {
  const found = orders.all(({ userId, status }) => userId === user.id && (status === 6 || status === 7))
  return pageOf(found, query).map(order => ({ ...order, note: order.status === 6 ? '商家暂时无法接待，请换一天再约' : '预约已撤销，券仍可使用' }))
}
export const getCancelByOrder = ({ orderId, ...query }: Values) => cancellations.page(query, row => row.orderId === orderId)

// The offer that everybody waits for begins a minute and a half after the first look at it.

const offers = records(() => [{ id: 'offer-1', startTime: later(90), taken: false }])
/**
 * Date and clock have to move together: 90 seconds after 23:59:30 is 00:01:00 on the next day. The
 * seconds are turned into a fraction of a day and negated, because day counts backwards. Being
 * declared below offers does no harm, as the records are not filled while the module loads.
 */
const later = (seconds: number) => {
  const at = new Date(Date.now() + 1000 * seconds)
  return `${day(-seconds / 86_400)} ${at.toTimeString().slice(0, 8)}`
}
/**
 * With a T in place of the blank, the text is a standard date and time without a zone, read as
 * local time, which is how later wrote it.
 */
const isOpen = ({ startTime }: Values) => new Date(startTime.replace(' ', 'T')).getTime() <= Date.now()

/**
 * The code tells the client which screen to show: 602 when the offer is gone, 601 before it starts
 * and 0 while it is open. The taken flag is split off and not sent.
 */
export function seckillInfo() {
  const [{ taken, ...offer }] = offers.all()
  return taken ? reply({ code: 602, message: '本场已抢光，下周五见', data: [] }) : reply({ code: isOpen(offer) ? 0 : 601, data: offer })
}
export function panicBuying({ id }: Values, user: User) {
  const offer = offers.get(id)
  if (!isOpen(offer))
    refuse('活动还未开始', 601)
  // Checked after the start time, so an early tap gets 601 and a repeated one 604.
  if (offer.taken)
    refuse('每人每场限抢一次', 604)
  offer.taken = true
  // The umbrella costs 240 points in the mall; here totalPoint is overridden with 0 and no
  // spending is recorded.
  orders.add({ ...orderOf(user.id, '爱心雨伞', 1, 0, { totalPoint: 0 }), id: '' })
  return reply({ message: '抢购成功，请到兑换记录查看' })
}

// Merchants who want to join

const consults = records<Values>(() => [
  ['望桥社区共享菜园', '叶清和', '13800001012', '利用社区闲置地块开辟共享菜园，居民认领种植，收成送给独居老人。', '认领一平方米一季，100积分。', ''],
  ['北岭镇手工竹编体验课', '方守正', '13800001019', '由非遗传承人授课，两小时学会编一只竹篮。', '体验课一次，260积分；材料包一份，80积分。', '每周六下午开课，每班十二人。'],
  ['湖畔骑行驿站', '施云帆', '13800001024', '沿澄湖绿道设三处驿站，提供共享单车、饮水和急救包。', '骑行两小时，30积分。', ''],
].map(([projectName, consultUser, consultTelephone, projectContext, pointContext, consultRemakes], nr) =>
  ({ consultId: `consult-${nr + 1}`, projectName, consultUser, consultTelephone, projectContext, pointContext, consultRemakes })), 'consultId')

export const postConsultInfoList = (query: Values) => consults.page(query)
export const postAddConsultInfo = (values: Values) => void consults.add(values)
/**
 * The id of the request is compared with consultId, the key field named where the set is made.
 */
export const postDeleteConsultInfo = ({ id }: Values) => consults.remove(id)

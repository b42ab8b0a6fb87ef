/**
 * What feature modules are given, by the names that they know. Something new gets its line here, or a component its line
 * in the component index, and all modules that wait for it receive it. Loaded with the first module, since it brings
 * whole libraries along.
 */
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { TechHelpCallButton } from '@/components/buttons/TechHelpCallButton'
import { withoutNulls } from '@/components/modules/withoutNulls'
import * as ItemGuarantee from '@/components/warranty'
import * as actionChallengeCampaignCreator from '@/features/campaigns/requests/campaigns'
import { HomeChallenges } from '@/features/campaigns/shared/HomeChallenges'
import { getMapState } from '@/features/campaigns/state/mapSelector'
import * as chatDatabase from '@/features/database/chatDatabase'
import { WheelCore } from '@/features/games/shared/WheelCore'
import * as actionWowGiftCreator from '@/features/gifts/requests/wowGifts'
import * as actionSuggesstionCreator from '@/features/orders/requests/actionGuarantee'
import type { RootState } from '@/features/slices'
import { animations } from '@/foundation/animations'
import { API_CONST, constants } from '@/foundation/constants'
import { HOTLINE_LIST_NAME } from '@/foundation/constants/tables'
import { getAccessApp } from '@/foundation/storage/records'
import { createDeepEqualSelector, getCustomerInformation } from '@/foundation/store/selectors'
import { theme } from '@/foundation/theme'
import { themeImages } from '@/foundation/theme/images'
import * as network from '@/network'
import { client } from '@/network/client'
import type { mutations, queries } from '@/network/graphql'
import { documentsOf } from '@/network/graphql/texts'
import { generateID } from '@/network/socket'
import {
  autoRefreshToken,
  checkTokenValidity,
  getStatusNetwork,
  quickGetStatusNetwork,
} from '@/network/status'
import { common } from './common'
import * as componentIndex from './components'
import { type HostName, hosts, type ObjectName } from './hosts'

const { Colors, Mixins, Typography } = theme
const { AndroidBackHandler, date, helper, permission, pickMultiple, pickSingleWithCamera } = common
const { track, useAppReview, usePrevious, withPerformance } = common
const { graphqlBase, _UploadFile, TXT_ERROR_SYSTEM, STATUS_CODE, STATUS_CODE_UNKNOW } = network

const components = withoutNulls(componentIndex)

const others = {
  SafeAreaProvider,
  withPerformance,
  AndroidBackHandler,
  usePrevious,
  useAppReview,
  track,
  permission,
  pickMultiple,
  pickSingleWithCamera,
  generateID,
  getLastChannelWithID: chatDatabase.getLastChannelWithID,
  getAllMessageWithRoomName: chatDatabase.getAllMessageWithRoomName,
  sendMessageImage: chatDatabase.sendMessageImage,
  sendMessageVideo: chatDatabase.sendMessageVideo,
  ItemGuarantee,
  WheelCore,
  helper,
  date,
  constants,
  HOTLINE_LIST_NAME,
  TechHelpCallButton,
  Colors,
  Mixins,
  Typography,
  loading: animations.loading,
  source: themeImages.LOGO_HOZ,
  getAccessApp,
  queries: documentsOf('queries') as unknown as typeof queries,
  mutations: documentsOf('mutations') as unknown as typeof mutations,
  graphqlBase,
  uploadFile: _UploadFile,
  UploadFile: _UploadFile,
  TXT_ERROR_SYSTEM,
  STATUS_CODE,
  STATUS_CODE_UNKNOW,
  actionWowGiftCreator,
  actionChallengeCampaignCreator,
  HomeChallenges,
  actionSuggesstionCreator,
  // Collections, for feature modules that take single functions and components out of them.
  common,
  commom: common,
  components,
  config: {
    ...network,
    getStatusNetwork,
    quickGetStatusNetwork,
    autoRefreshToken,
    checkTokenValidity,
    client,
  },
  animations,
  selectors: { createDeepEqualSelector, getCustomerInformation, getMapState },
  stylesL: theme,
  styles: theme,
} satisfies Partial<Record<ObjectName, unknown>>

const objects = { ...components, ...others }

/** What the store holds; a module is drawn again when it changes. */
const values = {
  userInfo: (state: RootState) => state.userReducer.userInfo,
  /** Why the screen was opened, as whoever opened it has noted. */
  notificationData: (state: RootState) => state.notifiReducer.content,
  detailData: (state: RootState) => state.notifiReducer.dataDetailMaintain,
  isConnected: (state: RootState) => state.networkReducer.isConnected,
} satisfies Partial<Record<ObjectName, (state: RootState) => unknown>>

/** Large libraries, for the modules that ask for them only. */
const libraries = {
  Animated: async () => (await import('./animated')).Animated,
  AnimatedProps: async () => (await import('./animated')).AnimatedProps,
  Mapbox: async () => ({ ...(await import('@/platform/map')), look: API_CONST.URL_STYLE_JSON }),
} satisfies Partial<Record<ObjectName, () => Promise<unknown>>>

type Values = { [Name in keyof typeof values]: ReturnType<(typeof values)[Name]> }
type Libraries = { [Name in keyof typeof libraries]: Awaited<ReturnType<(typeof libraries)[Name]>> }
type Built = typeof objects & Values & Libraries

/** What the module of a host can rely on. The compiler refuses a name in `hosts.ts` that comes from nowhere. */
export type ObjectsOf<Name extends HostName> = Pick<Built, (typeof hosts)[Name]['objects'][number]>

type Table<Value> = Readonly<Record<string, Value>>

/** The entries of a table that this host hands over. */
const pick = <Value>(host: HostName, table: Table<Value>): [string, Value][] =>
  hosts[host].objects.flatMap((name) => (name in table ? [[name, table[name]]] : []))

export async function loadObjects(host: HostName): Promise<object> {
  const large = pick(host, libraries as Table<() => Promise<unknown>>).map(async ([name, load]) => [
    name,
    await load(),
  ])
  return {
    ...Object.fromEntries(pick(host, objects as Table<unknown>)),
    ...Object.fromEntries(await Promise.all(large)),
  }
}

export const selectValues = (host: HostName, state: RootState): object =>
  Object.fromEntries(
    pick(host, values as Table<(state: RootState) => unknown>).map(([name, select]) => [name, select(state)]),
  )

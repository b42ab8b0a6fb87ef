/** Apps of partners that are linked to this phone. */
import { ask, type Call, call, networkTextOr } from '@/features/request/call'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { getUniqueId } from '@/foundation/utils/device'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { type SuggestedApp, suggested, type VerifiedApp, verified } from '../state/linkAccountReducer'

type Reload = { isRefetching?: boolean }

const refused = () => setCustomError()

const linksOfPhone = async () => ({
  document: queries.getVerified,
  variables: { deviceID: (await getUniqueId()) ?? '' },
  at: 'getVerifiedAppByDeviceID.listVerifiedApp' as const,
  refused,
})

export const getAllVerify =
  ({ isRefetching = false }: Reload = {}): Call<{ listVerifiedApp: VerifiedApp[] }> =>
  async (dispatch) => {
    const links = await linksOfPhone()
    return dispatch(
      call({
        ...links,
        read: (listVerifiedApp: VerifiedApp[]) => ({ listVerifiedApp }),
        text: networkTextOr(),
        slot: 'getVerified',
        events: { ...verified, reset: undefined, start: isRefetching ? verified.restart : verified.start },
      }),
    )
  }

export const getAllSuggestVerify =
  ({ isRefetching = false }: Reload = {}): Call<{ listSuggestionApp: SuggestedApp[] }> =>
  async (dispatch) => {
    const imei = (await getUniqueId()) ?? ''
    return dispatch(
      call({
        document: queries.getAllSuggestVerified,
        variables: { imei },
        at: 'getSuggestionApp.listSuggestionApp',
        read: (listSuggestionApp: SuggestedApp[]) => ({ listSuggestionApp }),
        refused,
        text: networkTextOr(),
        slot: 'getAllSuggestVerified',
        events: { ...suggested, reset: undefined, start: isRefetching ? suggested.restart : suggested.start },
      }),
    )
  }

// Names given from outside (ARCHITECTURE.md): keep what follows, though nothing in the app uses it.

type NewLink = { appID: string; imei: string; description: string; branhID?: number }

/** For a change without an answer: whether the server has the link by now, or has it no more. */
const landed = (appID: string, isWanted: boolean) => async (): Promise<object | undefined> => {
  const apps: VerifiedApp[] = await ask(await linksOfPhone())
  return apps.some(({ id }) => id === appID) === isWanted ? {} : undefined
}

const telling =
  ({ errorReason }: { errorReason: string }): AppThunk =>
  () =>
    tell({ message: errorReason })

const reload = () => [getAllSuggestVerify({ isRefetching: true }), getAllVerify({ isRefetching: true })]

export const createVerify = ({ branhID = 12, ...link }: NewLink) =>
  call({
    document: mutations.createVerified,
    variables: { ...link, branhID },
    at: 'createVerifiedApp',
    refused,
    key: link.appID,
    landed: landed(link.appID, true),
    events: { succeed: reload, fail: telling },
  })

/** Removes a link. When the outcome is an error, the customer has already been told. */
export const deteleVerify = ({ id }: Pick<VerifiedApp, 'id'>) =>
  call({
    document: mutations.removeVerified,
    variables: { id },
    at: 'removeVerifiedAppByID',
    refused,
    key: id,
    landed: landed(id, false),
    text: networkTextOr(),
    events: { succeed: reload, fail: telling },
  })

export const { succeed: setListVerify } = verified
export const { succeed: setListSuggestVerify } = suggested

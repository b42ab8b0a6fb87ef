/** Apps of partners that are linked to this phone. */
import { type Call, call, networkTextOr } from '@/features/call'
import type { AppThunk } from '@/features/slices'
import { tell } from '@/foundation/overlays/tell'
import { getUniqueId } from '@/foundation/utils/device'
import { setCustomError } from '@/network/errors'
import { mutations, queries } from '@/network/graphql'
import { type SuggestedApp, suggested, type VerifiedApp, verified } from '../state/linkAccountReducer'

type Reload = { isRefetching?: boolean }

const refused = () => setCustomError()

export const getAllVerify =
  ({ isRefetching = false }: Reload = {}): Call<{ listVerifiedApp: VerifiedApp[] }> =>
  async (dispatch) => {
    const deviceID = (await getUniqueId()) ?? ''
    return dispatch(
      call({
        document: queries.getVerified,
        variables: { deviceID },
        at: 'getVerifiedAppByDeviceID.listVerifiedApp',
        read: (listVerifiedApp: VerifiedApp[]) => ({ listVerifiedApp }),
        refused,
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

const reload = () => [getAllSuggestVerify({ isRefetching: true }), getAllVerify({ isRefetching: true })]

const telling =
  ({ errorReason }: { errorReason: string }): AppThunk =>
  () =>
    tell({ message: errorReason })

type NewLink = { appID: string; imei: string; description: string; branhID?: number }

export const createVerify = ({ branhID = 12, ...link }: NewLink) =>
  call({
    document: mutations.createVerified,
    variables: { ...link, branhID },
    at: 'createVerifiedApp',
    refused,
    events: { succeed: reload, fail: telling },
  })

/** Removes a link. When the outcome is an error, the customer has already been told. */
export const deteleVerify = ({ id }: Pick<VerifiedApp, 'id'>) =>
  call({
    document: mutations.removeVerified,
    variables: { id },
    at: 'removeVerifiedAppByID',
    refused,
    text: networkTextOr(),
    events: { succeed: reload, fail: telling },
  })

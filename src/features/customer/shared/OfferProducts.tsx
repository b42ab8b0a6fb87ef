import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { CloseButtonNew } from '@/components/buttons/CloseButton'
import { Input, type InputProps } from '@/components/inputs/Input'
import { CheckList } from '@/components/lists/CheckList'
import { PickerSheet } from '@/components/sheets/PickerSheet'
import { useAppDispatch, useAppSelector } from '@/features/store'
import { NO_WORDS, OWN_WORDS, ownWordsOf, productId } from '../offers'
import {
  getOfferProductsV2,
  updateOptionOtherOfferProducts,
  updateSelectedOfferProducts,
} from '../requests/offerPreferences'
import type { OfferProduct } from '../state/userReducer'

type OfferProductsProps = {
  setModalOfferProducts: (isShown: false) => void
  /** For the field in which the customer writes which "other products" they mean. */
  placeholder?: string
  /** Asks for that text as soon as "other products" is ticked, not only when the customer closes the sheet. */
  asksAtOnce?: boolean
}

/** After this time a tap is surely over. In ms. */
const TAP = 100

const isOwnWords = (product: OfferProduct) => productId(product) === OWN_WORDS

type OwnWordsProps = Pick<InputProps, 'newRef' | 'placeholder' | 'msgError'> & {
  first: string
  onWrite: (text: string) => void
}

function OwnWords({ first, onWrite, ...field }: OwnWordsProps) {
  const [text, setText] = useState(first)
  function write(next: string): void {
    setText(next)
    onWrite(next)
  }
  return (
    <Input
      {...field}
      title=""
      marginTop={-24}
      value={text}
      onChangeText={write}
      onPressClearAllText={() => write('')}
      alwaysShowClear
    />
  )
}

/** The sheet in which customers tick the product groups of which they want offers. */
export function OfferProducts({
  setModalOfferProducts,
  placeholder = 'Bạn vui lòng nhập sản phẩm khác...',
  asksAtOnce = false,
}: OfferProductsProps) {
  const dispatch = useAppDispatch()
  const { offerProducts, selectedOfferProducts, isModifyingOffer } = useAppSelector(
    (state) => state.userReducer,
  )
  const chosen = selectedOfferProducts ?? []
  const ownChoice = chosen.find(isOwnWords)
  // Kept when the customer unticks "other products": ticking it again brings their words back.
  const [typed, setTyped] = useState<string>()
  const words = typed ?? (ownChoice ? ownWordsOf(ownChoice) : '')
  const [problem, setProblem] = useState('')
  const sheet = useRef<BottomSheetModal>(null)
  const field = useRef<TextInput>(null)

  const isChosen = (product: OfferProduct) => chosen.some((other) => productId(other) === productId(product))
  const offered = offerProducts.filter(({ isActivated }) => isActivated !== false)
  // "Tất cả" ticks all groups but "other products", also those that aren't listed at the moment.
  const named = offerProducts.filter((product) => !isOwnWords(product))
  const isAllChosen = named.length > 0 && named.every(isChosen)

  function toggle(product: OfferProduct): void {
    if (isOwnWords(product)) setTyped(words)
    dispatch(
      updateSelectedOfferProducts({
        ...product,
        productGroupID: productId(product),
        productGroupOthers: isOwnWords(product) ? words : NO_WORDS,
      }),
    )
  }
  const toggleAll = () => {
    for (const product of named) if (isChosen(product) === isAllChosen) toggle(product)
  }

  function write(text: string): void {
    setTyped(text)
    setProblem('')
    dispatch(updateOptionOtherOfferProducts(text))
  }

  // Only a choice that was made just now needs words. One that was saved without any may stay like that.
  const lacksWords = ownChoice?.productGroupOthers !== undefined && !ownWordsOf(ownChoice).trim()
  function refuse(): void {
    setProblem('Vui lòng nhập nội dung')
    sheet.current?.expand()
    field.current?.focus()
  }
  const remind = useEffectEvent(refuse)
  useEffect(() => {
    if (!asksAtOnce || !lacksWords) return
    // In browsers the tap gives the focus to the tick. Only after that can the field take it.
    const timer = setTimeout(() => remind(), TAP)
    return () => clearTimeout(timer)
  }, [asksAtOnce, lacksWords])

  function closed(): void {
    if (!lacksWords) {
      setModalOfferProducts(false)
      return
    }
    // A tap beside the sheet or the back key has closed it without asking. It opens again until there are words.
    sheet.current?.present()
    refuse()
  }

  return (
    <PickerSheet
      sheet={sheet}
      title="Chọn nhóm sản phẩm"
      snapPointsList={['65%', '100%']}
      enablePanDownToClose={!lacksWords}
      iconClose={
        <CloseButtonNew
          iconStyle={styles.cross}
          onClosePressed={() => (lacksWords ? refuse() : sheet.current?.close())}
        />
      }
      onClosed={closed}
    >
      <CheckList
        items={offered}
        isLoading={isModifyingOffer}
        onRetry={() => void dispatch(getOfferProductsV2())}
        idOf={productId}
        labelOf={({ interestedProduct }) => interestedProduct ?? ''}
        isChosen={isChosen}
        onToggle={toggle}
        isAllChosen={isAllChosen}
        onToggleAll={toggleAll}
        renderDetails={(product) =>
          isOwnWords(product) ? (
            <OwnWords
              newRef={field}
              placeholder={placeholder}
              first={words}
              onWrite={write}
              msgError={problem}
            />
          ) : null
        }
      />
    </PickerSheet>
  )
}

const styles = StyleSheet.create({ cross: { width: 24, height: 24 } })

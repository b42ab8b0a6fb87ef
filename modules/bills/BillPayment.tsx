import { MyTextInput } from '@krv-kits/components'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import type { ModuleProps } from '@/features/modules/moduleProps'
import { Card } from '../parts/Card'
import { MainButton } from '../parts/MainButton'
import { reasonOf } from '../parts/reasonOf'
import { texts } from '../parts/texts'
import findBill from './findBill.graphql'
import payBill from './payBill.graphql'

type Hosts = 'ElectricityPayment' | 'WaterPayment' | 'PostPaidPayment'
type Props = { [Host in Hosts]: ModuleProps<Host> }[Hosts]

/** What the payment service calls each kind, and what customers call the number that they pay by. */
const KINDS: Record<string, { typePayment: string; code: string }> = {
  ElectricityPayment: { typePayment: 'EVN', code: 'Mã khách hàng điện' },
  WaterPayment: { typePayment: 'WATER', code: 'Mã khách hàng nước' },
  PostPaidPayment: { typePayment: 'CREDIT', code: 'Số hợp đồng' },
}

type Bill = {
  collectionCode: string
  productName: string
  contractName: string
  customerAddress: string
  amount: number
  isPaid: boolean
  /** By this number the app shows the payment. */
  saleOrderId: string
}

type Answer<Result> = Record<string, { isError: boolean | null; messageDetail?: string } & Result>

/** The bill that the app sends the customer here for, from a reminder or from the history of payments. */
function wantedCode(props: Props): string | undefined {
  const looked = 'fromDetailScreenData' in props ? props.fromDetailScreenData : props
  return props.bankPaymentScreenInput?.collectionCode ?? looked?.collectionCode
}

/** Finds a bill by its number and pays it. Electricity, water and instalments differ in words only. */
export default function BillPayment(props: Props) {
  const { WrapperContainerBase, ScrollPage, MyText, graphqlBase, navigation, name, infoModule } = props
  const { typePayment, code: label } = KINDS[infoModule.namePlugin]
  const asked = wantedCode(props)
  const [code, setCode] = useState(asked ?? '')
  const [bill, setBill] = useState<Bill>()
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState('')

  async function ask<Result>(kind: 'query' | 'mutation', document: typeof findBill): Promise<Result> {
    const inputRequest = { typePayment, collectionCode: code.trim() }
    const [answer] = Object.values(await graphqlBase<Answer<Result>>(kind, document, { inputRequest }))
    // A gateway answers nothing but nulls for a provider that is silent.
    if (answer.isError !== false) throw { errorReason: answer.messageDetail }
    return answer
  }

  async function load(): Promise<Bill> {
    const { providerBill } = await ask<{ providerBill: Bill }>('query', findBill)
    setBill(providerBill)
    return providerBill
  }

  async function attempt(work: () => Promise<unknown>): Promise<void> {
    setIsBusy(true)
    setFailure('')
    await work().catch((error) => setFailure(reasonOf(error)))
    setIsBusy(false)
  }

  const find = () => attempt(load)
  const pay = (open: Bill) =>
    attempt(async () => {
      try {
        const { saleOrderId } = await ask<{ saleOrderId: string }>('mutation', payBill)
        setBill({ ...open, isPaid: true, saleOrderId })
      } catch (error) {
        // Only the answer may have got lost: the provider knows whether the bill is paid.
        const isPaid = await load().then(
          (latest) => latest.isPaid,
          () => false,
        )
        if (!isPaid) throw error
      }
    })

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the bill that the screen was opened for
  useEffect(() => {
    if (asked) void find()
  }, [])

  function change(text: string) {
    setCode(text)
    setBill(undefined)
    setFailure('')
  }

  return (
    <WrapperContainerBase
      navigation={navigation}
      nameTitle={name}
      separate={false}
      onPressBack={navigation.goBack}
    >
      <ScrollPage>
        <Card>
          <MyTextInput
            label={label}
            placeholder="Có trên hoá đơn"
            value={code}
            onChangeText={change}
            error={failure}
            // The bill that is shown and paid must stay the one of this number.
            editable={!isBusy}
            autoCapitalize="characters"
          />
          {bill ? null : (
            <MainButton title="Tìm hoá đơn" loading={isBusy} disabled={!code.trim()} onPress={find} />
          )}
        </Card>
        {/* Read out when the bill is found, and again when it is paid. */}
        <View role="status" accessibilityLiveRegion="polite">
          {bill ? (
            <Card>
              <MyText text={bill.productName} category="subtitle.1" style={texts.title} />
              <MyText
                text={`${bill.contractName}, ${bill.customerAddress}`}
                category="body.2"
                style={texts.quiet}
              />
              <MyText text={`${bill.amount.toLocaleString('vi-VN')}₫`} category="h6" style={texts.title} />
              {bill.isPaid ? (
                <View style={{ gap: 12 }}>
                  <MyText text="Đã thanh toán. Xin cảm ơn!" category="body.2" style={texts.plain} />
                  <MainButton
                    title="Xem giao dịch"
                    onPress={() => props.handleNavToDetails(bill.saleOrderId)}
                  />
                </View>
              ) : (
                <MainButton title="Thanh toán" loading={isBusy} onPress={() => pay(bill)} />
              )}
            </Card>
          ) : null}
        </View>
      </ScrollPage>
    </WrapperContainerBase>
  )
}

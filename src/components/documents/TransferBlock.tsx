import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { QrCode } from '@/components/codes/QrCode'
import { KImage } from '@/components/media/KImage'
import { CopyFact } from '@/components/surfaces/CopyFact'
import { Fact } from '@/components/surfaces/Fact'
import { Amount } from '@/components/text/Amount'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { Colors } from '@/foundation/theme/colors'
import { ground, ink } from '@/foundation/theme/roles'
import { HIT_AREA, radius } from '@/foundation/theme/shape'
import { formatMoney } from '@/foundation/utils/number'
import { downloadBase64Image } from '@/foundation/utils/savePicture'

export type BankTransferAccount = {
  bankaAccount?: string | null
  companyName?: string | null
  bankName?: string | null
  bankBranchName?: string | null
  /** What the customer has to write with the transfer. */
  syntax?: string | null
  logoBank?: string | null
  /** The picture of a QR code as base64, and the text in it. */
  qrCodeData?: string | null
  qrCodeDataRaw?: string | null
}

type TransferBlockProps = {
  /** Undefined while they are loading. */
  accounts?: readonly BankTransferAccount[]
  amount: number
  /** For a visit of the home service, which takes cash if no transfer has come. */
  isVisit?: boolean
}

const QR = 264
const CASH =
  'Nếu đơn hàng vẫn chưa thanh toán thì Thợ Velmora sẽ thay đổi sang phương thức thanh toán bằng tiền mặt'

type TransferAccountProps = Pick<TransferBlockProps, 'amount' | 'isVisit'> & {
  account: BankTransferAccount
  /** Draws the amount large, where it is what the page is about. */
  isLarge?: boolean
}

const DUE = { category: 'h6', color: Colors.SEMANTIC_RED } as const
const LARGE_DUE = { category: 'bold.title.1' } as const

/** Where to transfer the amount, as a code to scan and as text to copy. */
export function TransferAccount({ account, amount, isVisit, isLarge }: TransferAccountProps) {
  const { qrCodeDataRaw, qrCodeData } = account
  const text = (value?: string | null) => value ?? ''
  // The home service sends a picture; for shops the code is drawn from its text.
  const picture = qrCodeData ? (
    <Picture source={{ uri: `data:image/png;base64,${qrCodeData}` }} size={QR} label="Mã QR" />
  ) : null
  const drawing = qrCodeDataRaw ? <QrCode value={qrCodeDataRaw} size={QR} /> : null
  const code = isVisit ? picture : drawing
  return (
    <>
      {code ? <View style={styles.code}>{code}</View> : null}
      <View style={styles.due}>
        <MyText text="Thông tin thanh toán" category="caption" style={styles.quiet} />
        <Amount value={amount} unit="money" {...(isLarge ? LARGE_DUE : DUE)} />
      </View>
      <View style={styles.panel}>
        <Fact label="Tên ngân hàng: " value={text(account.bankName)} />
        <Fact label="Chi nhánh: " value={text(account.bankBranchName)} />
        <Fact label="Chủ tài khoản: " value={text(account.companyName)} />
        <CopyFact label="Số tài khoản: " value={text(account.bankaAccount)} position="top" />
        <CopyFact
          label="Số tiền: "
          value={formatMoney(amount) ?? ''}
          copied={String(amount)}
          position="top"
        />
        <CopyFact label="Nội dung chuyển khoản: " value={text(account.syntax)} position="top" />
      </View>
      {code && qrCodeData ? (
        <TouchableDebounce onPress={() => void downloadBase64Image(qrCodeData)} style={styles.save}>
          <MyText text="Hoặc tải mã QRcode " category="body.2" style={styles.plain}>
            <MyText text="tại đây" category="body.2" style={styles.link} />
          </MyText>
        </TouchableDebounce>
      ) : null}
      {isVisit ? (
        <MyText text="* Lưu ý: " category="subtitle.2" style={styles.plain}>
          <MyText text={CASH} category="body.2" style={styles.plain} />
        </MyText>
      ) : null}
    </>
  )
}

/** How to pay what is still due by a bank transfer. Folded until the customer wants it. */
export function TransferBlock({ accounts, amount, isVisit }: TransferBlockProps) {
  const [chosen, setChosen] = useState<number>()
  if (!accounts) {
    return <MyText text="Đang tải thông tin chuyển khoản" category="caption" style={styles.loading} />
  }
  const isOpen = chosen !== undefined
  const account = accounts[chosen ?? 0]
  if (!account) return null
  return (
    <View style={styles.block}>
      <TouchableDebounce
        aria-expanded={isOpen}
        debounceTime={0}
        onPress={() => setChosen(isOpen ? undefined : 0)}
        style={styles.head}
      >
        <MyText text="Thông tin chuyển khoản" category="subtitle.2" style={styles.title} />
        {isVisit ? (
          <Picture name={isOpen ? 'ic_up' : 'ic_down'} size={16} color={ink.action} />
        ) : (
          <MyText text={isOpen ? 'Thu gọn' : 'Xem chi tiết'} category="body.2" style={styles.link} />
        )}
      </TouchableDebounce>
      {isOpen && !isVisit ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.banks}>
          {accounts.map(({ logoBank, bankName, bankaAccount }, index) => (
            <TouchableDebounce
              key={bankaAccount}
              accessibilityRole="radio"
              accessibilityLabel={bankName ?? ''}
              aria-checked={index === chosen}
              debounceTime={0}
              onPress={() => setChosen(index)}
              style={[styles.bank, index === chosen && styles.chosenBank]}
            >
              <KImage
                source={{ uri: logoBank || 'img_branchname' }}
                resizeMode="contain"
                style={styles.logo}
              />
            </TouchableDebounce>
          ))}
        </ScrollView>
      ) : null}
      {isOpen ? <TransferAccount account={account} amount={amount} isVisit={isVisit} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 12, borderTopWidth: 1, borderTopColor: ground.line },
  loading: { color: ink.quiet, textAlign: 'center' },
  head: { minHeight: HIT_AREA, flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: -12 },
  title: { flex: 1, color: ink.strong },
  link: { color: ink.action, textDecorationLine: 'underline' },
  banks: { flexGrow: 1, justifyContent: 'center', gap: 8, paddingTop: 12 },
  bank: {
    width: 132,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.medium,
    borderColor: '#737373',
    backgroundColor: Colors.WHITE,
  },
  chosenBank: { borderWidth: 2, borderColor: '#5558FF' },
  logo: { width: 108, height: 36 },
  code: { alignItems: 'center', paddingTop: 12 },
  due: { alignItems: 'center', gap: 4, paddingTop: 12 },
  quiet: { color: ink.quiet },
  panel: { gap: 12, padding: 12, borderRadius: radius.small, backgroundColor: '#F5F5F5' },
  save: { minHeight: HIT_AREA, justifyContent: 'center', alignItems: 'center' },
  plain: { color: ink.plain, lineHeight: 20 },
})

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce'
import { TouchRoom } from '@/components/buttons/TouchRoom'
import { MyText } from '@/components/text/MyText'
import { Picture } from '@/foundation/pictures/Picture'
import { ink } from '@/foundation/theme/roles'
import { hitSlopFor } from '@/foundation/theme/shape'
import { copyText } from '@/foundation/utils/copyText'
import { Fact } from './Fact'

type CopyFactProps = {
  label: string
  value: string
  /** What is copied, where that differs from what is shown. */
  copied?: string
  color?: string
  /** Where the customer is told that it was copied: away from the finger. */
  position?: 'top' | 'bottom'
}

const ICON = 18

/** A fact with a button that copies it. */
export const CopyFact = ({ label, value, copied = value, color = ink.strong, position }: CopyFactProps) => (
  <Fact label={label}>
    <MyText text={value} category="subtitle.2" style={{ flexShrink: 1, color, lineHeight: 20 }} />
    <TouchableDebounce
      accessibilityLabel={`Sao chép ${label.replace(/:\s*$/, '').toLowerCase()}`}
      onPress={() => void copyText(copied, { position })}
    >
      <TouchRoom reach={hitSlopFor(ICON)} />
      <Picture name="ic_copy_new" size={ICON} color={ink.quiet} />
    </TouchableDebounce>
  </Fact>
)

import { dialPrompt } from '@/components/dialPrompt'
import { Icon } from '@/components/icon/Icon'
import { Button } from '@/corekit'
import './invalid-room.css'

/** In place of the slots, when the room can't be booked at present. */
export const InvalidRoom = ({ person, phone = '' }: { person?: string; phone?: string }) => (
  <div className="invalid-room">
    <Icon name="cuo" size={64} color={7} />
    <h2 className="detail-title">操作失败</h2>
    <p>当前会议室信息无效，若有疑问，请及时联系服务人员</p>
    <dl>
      <dt>服务人员：</dt>
      <dd>{person}</dd>
      <dt>联系电话：</dt>
      <dd>{phone}</dd>
    </dl>
    <Button block color="primary" size="large" onClick={() => dialPrompt(phone)}>
      一键咨询
    </Button>
  </div>
)

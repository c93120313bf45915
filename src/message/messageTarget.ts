import type { Member } from '@/services/member'
import type { Notification } from '@/services/notification'
import { currentCertify } from '@/session/currentCertify'

interface Target {
  /** Beneath the message list, or absolute. A message without one opens nothing. */
  path?: string
  /** Posts opened by their address alone don't count as messages that were read. */
  isCounted: boolean
}

/** Where everybody's posts are. */
const CIRCLES = '/discover/0'

export const isAboutCertification = ({ Message }: Notification): boolean =>
  Boolean(Message.BindTableName?.includes('STDMemberCertify'))

/** A parameter of the message's address, ready for another one. */
function parameter(address: string, name: string): string | undefined {
  const query = new URLSearchParams(address.slice(address.indexOf('?') + 1))
  const value = query.get(name)
  return value ? encodeURIComponent(value) : undefined
}

const under = (folder: string, id: string | undefined) => id && `${folder}/${id}`

/** An answer to a comment leads to what was commented on. */
function commentedRecord(address: string): string | undefined {
  const record = parameter(address, 'TopicBindTableID')
  const post = parameter(address, 'ID')
  if (address.includes('STDCircle')) return post && (under(`topic/${post}`, record) ?? `topic/${post}`)
  if (address.includes('STDActivity')) return under('activityDetail', record)
  return address.includes('STDArticle') ? under('articleDetail', record) : undefined
}

/** Somebody without a certification in the park, or who has left the company, gets the form for a new one. */
function ownCertification(member: Partial<Member> | undefined): string {
  const certification = currentCertify(member)
  return !certification || certification.IsCancel ? 'certify' : `member/slider?ID=${certification.ID}`
}

/** The page of a record that the message names by its id. */
function notificationDetailPath({ Message }: Pick<Notification, 'Message'>): string | undefined {
  const id = encodeURIComponent(Message.BindTableID ?? '')
  switch (Message.BindTableName) {
    case 'STDActivity':
      return `activityDetail/${id}`
    case 'STDSurvey':
      return `form/${id}/2/未回答`
    case 'STDSurveyAnswer':
      return `surveydetail/${id}`
    default:
      return undefined
  }
}

function recordPath(message: Notification, member: Partial<Member> | undefined): string | undefined {
  const { BindTableName: table = '', ExternalUrl: address = '' } = message.Message
  const isAbout = (name: string) => table.includes(name)
  if (isAbout('STDSurvey') || isAbout('STDActivity')) return notificationDetailPath(message)
  if (isAbout('STDTopicPost')) return commentedRecord(address)
  if (isAboutCertification(message)) return ownCertification(member)
  if (isAbout('STDFollow')) return address.includes('user/slider') ? under('home', parameter(address, 'ID')) : undefined
  if (isAbout('KXWorkOrder')) return under('ticket_gdgl/slider', parameter(address, 'ID'))
  if (isAbout('STDContact')) return under('activityDetail', parameter(address, 'ID'))
  return address.replace(':', '') || undefined
}

/** What a tapped message opens. The member is asked for only if the message is about a certification. */
export function messageTarget(message: Notification, member?: Partial<Member>): Target {
  const { BindTableName, ExternalUrl: address = '' } = message.Message
  const isPost = address.includes('circleTopic/slider') || address.includes('TopicBindTable=STDCircle')
  if (!BindTableName && isPost) return { path: under('topic', parameter(address, 'ID')) ?? CIRCLES, isCounted: false }
  return { path: recordPath(message, member), isCounted: true }
}

/** The path with the list that it was opened from. */
export function withList(path: string, title: string, scene: string): string {
  if (path.startsWith('/')) return path
  const list = `title=${encodeURIComponent(title)}&notificationType=${encodeURIComponent(scene)}`
  return `${path}${path.includes('?') ? '&' : '?'}${list}`
}

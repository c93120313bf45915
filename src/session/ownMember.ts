export { ownMember } from './member.model'

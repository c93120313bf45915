export { default as CommentListPage } from './CommentListPage'
export { default as CommentInputPage } from './CommentInputPage'
export { default as CommentFooterPage } from './CommentFooterPage'
// For lists of comments that stand on another model.
export { CommentBar } from './CommentBar'
export { CommentListBase } from './CommentListBase'
export { CommentRow, ReplyText } from './CommentRow'
export { agreed, contributionOf, setLike } from './contribution'

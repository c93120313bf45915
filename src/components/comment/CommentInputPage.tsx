/*
 * A text field with a send button that adds a comment to one record. The typed text lives in the
 * component's own state until the button checks the sign-in and the text, then dispatches it to
 * the comment model. The callback empties the field, asks for the list again and tells the parent.
 */
import { List } from 'antd-mobile'
import { Button, isAuth, template, TextAreaRow, toast, ViewComponent } from '@/corekit'
import './comment-input.css'
import { commentQuery } from './comment.model'
import { contributionOf, MOST_CHARACTERS } from './contribution'

interface CommentInputProps {
  bindtablename: string
  bindtableid: number | string
  /** Title of the record: it is kept with its comments. */
  title: string
  commentSuccess?: () => void
}

/** A form above the comments of a record. */
class CommentInputPage extends ViewComponent.Base<'comment', never, CommentInputProps> {
  override state = { commentContent: '' }

  beforeSubmitComment() {
    const { commentContent } = this.state
    // The sign-in comes first here, so somebody signed out is led to the login even with an empty
    // field.
    if (!isAuth()) return this.goTo('login')
    if (!commentContent) return toast.info('请填写评论', 1)
    if ([' ', '\n'].includes(commentContent)) return toast.info('填写的内容不能为空', 1)
    const { bindtablename: BindTableName, bindtableid: BindTableID, title, commentSuccess } = this.props
    // Line breaks are turned into HTML break tags before contributionOf gets the text, so it can
    // be longer than what was typed: one break is one character in the field and four afterwards.
    return this.dispatch({
      type: 'submitCommentContent',
      data: {
        BindTableName,
        BindTableID,
        BindTableValue: title,
        ...contributionOf(commentContent.replaceAll('\n', '<br>')),
      },
      callback: message => {
        toast.success(message, 1)
        // Emptied only in the callback, so the text stays in the field while it is being sent.
        this.setState({ commentContent: '' })
        this.dispatch({ type: 'getAppCommentList', data: commentQuery({ BindTableName, BindTableID }) })
        commentSuccess?.()
      },
    })
  }

  override renderBody() {
    return (
      <List mode="card" header="评论">
        <TextAreaRow
          rows={5}
          placeholder="请说出您的想法"
          maxLength={MOST_CHARACTERS}
          value={this.state.commentContent}
          onChange={commentContent => this.setState({ commentContent })}
        />
        <div className="comment-input-send">
          <Button block color="primary" busyText="发表中..." onClick={() => this.beforeSubmitComment()}>
            发表评论
          </Button>
        </div>
      </List>
    )
  }
}

export default template(CommentInputPage, 'comment')

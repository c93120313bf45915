/*
 * A button that shows whether the signed-in person keeps the given record, and toggles that.
 * Mounting and `refresh` ask the `favoritesButton` model for the present state; a tap dispatches
 * the opposite action. The label follows the model's `isFollow`, which changes only after the
 * service has agreed, so the button never runs ahead of it.
 */
import { Button, isAuth, shake, template, toast, ViewComponent } from '@/corekit'
import type { TableBinding } from '@/services/file'
import { MarkButton } from '../mark/MarkButton'
import './favoritesButton.model'

interface FavoriteButtonProps extends TableBinding {
  /** Stand with the favourite in the person's list. */
  Title: string
  BindTableValue: string
  /** An icon over its label, for bars; otherwise a small button. */
  isIcon?: boolean
  /**
   * Called after the toast, and only when the change went through.
   */
  favoriteSuccess?: () => void
  unFavoriteSuccess?: () => void
}

/** Keeps the record of the page among the person's favourites, or gives it up again. */
class FavoriteButtonPage extends ViewComponent.Base<'favoritesButton', never, FavoriteButtonProps> {
  override componentDidMount() {
    this.isFollow()
  }

  override refresh() {
    this.isFollow()
  }

  /**
   * The answer isn't returned: it arrives in `state.isFollow` and redraws the button.
   */
  isFollow() {
    const { BindTableName, BindTableID } = this.props
    this.dispatch({ type: 'isFollow', BindTableName, BindTableID })
  }

  selectFollowMethod() {
    shake()
    // A signed-out tap only leads to the login; the favourite isn't added afterwards by itself.
    if (!isAuth()) return this.goTo('login')
    const { BindTableName, BindTableID, Title, BindTableValue, favoriteSuccess, unFavoriteSuccess } = this.props
    // Called twice: here with the page's optional callback, later by the model with the message to
    // show.
    const succeed = (then?: () => void) => (message: string) => {
      toast.success(message)
      then?.()
    }
    return this.props.state.isFollow
      ? this.dispatch({ type: 'unFollow', BindTableName, BindTableID, callsuccess: succeed(unFavoriteSuccess) })
      : this.dispatch({
          type: 'followActivity',
          ...{ BindTableName, BindTableID, Title, BindTableValue },
          callsuccess: succeed(favoriteSuccess),
        })
  }

  override renderBody() {
    const { isIcon, state } = this.props
    const text = state.isFollow ? '已收藏' : '收藏'
    const toggle = () => this.selectFollowMethod()
    if (isIcon) {
      const icon = state.isFollow ? 'yishoucang' : 'shoucang'
      return <MarkButton icon={icon} label={text} text={text} isOn={state.isFollow} onTap={toggle} />
    }
    return (
      <Button
        size="small"
        color={state.isFollow ? 'primary' : 'default'}
        fill={state.isFollow ? 'outline' : 'solid'}
        aria-pressed={state.isFollow}
        busyText={text}
        onClick={toggle}
      >
        {text}
      </Button>
    )
  }
}

export default template(FavoriteButtonPage, 'favoritesButton')

import type { Topic } from '@/services/interactive'
import { MarkButton } from './MarkButton'
import { useTurned, type Work } from './useTurned'

interface LikeButtonProps {
  /** How many like it, and whether the signed-in person does; absent until that is known. */
  record: Pick<Topic, 'IsPraise' | 'PraisePoints'> | undefined
  inline?: boolean
  /** Likes it, or takes the like back if there is one. */
  onTap: (isLiked: boolean) => Work
}

/** `<LikeButton record={post} onTap={isLiked => …} />` */
export function LikeButton({ record, inline, onTap }: LikeButtonProps) {
  const { IsPraise: isLiked = false, PraisePoints: likes = 0 } = record ?? {}
  const { now, shown, turn } = useTurned(isLiked, record)
  return (
    <MarkButton
      inline={inline}
      icon={shown ? 'thumbs-up-fill' : 'thumbs-up'}
      label="点赞"
      text={record ? likes + Number(shown) - Number(isLiked) : '点赞'}
      isOn={shown}
      onTap={() => turn(onTap(now))}
    />
  )
}

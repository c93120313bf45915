import type { TableBinding } from '@/services/file'

/** The kinds of records that people keep, in the order in which their list offers them. */
export const FavoriteFilters = [
  { TagName: '政策', BindTableName: 'KXPolicy' },
  { TagName: '活动', BindTableName: 'STDActivity' },
  { TagName: '动态', BindTableName: 'STDTopic' },
  { TagName: '资讯', BindTableName: 'STDArticle' },
  { TagName: '机构', BindTableName: 'KXInstitution' },
  { TagName: '产品', BindTableName: 'KXServiceProduct' },
  { TagName: '资源', BindTableName: 'KXResource' },
] as const

export const favoriteTypeLabel = ({ BindTableName }: Pick<TableBinding, 'BindTableName'>): string =>
  FavoriteFilters.find(kind => kind.BindTableName === BindTableName)?.TagName ?? '资源'

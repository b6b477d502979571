/** What the lists of both groups share. */
export const GROUP_PAGE = 20;
export const GROUP_LIST = { emptyText: '没有更多数据了', onEndReachedThreshold: 0.2 };

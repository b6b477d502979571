/** Which posts a list of somebody's posts holds, as the services are told. */
export const EXPERT_POSTS = 'userPublic,recommend';
export const DISCOVER_POSTS = 'myForum';

/** The forum of what people publish in Discover: its posts begin with their picture. */
export const DISCOVER_FORUM = 'myForum';

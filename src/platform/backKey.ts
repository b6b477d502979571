/** Whether the back key works in web pages too: then a page needs no button of the app's to be left. */
export const leavesPages = true;

/** The stack hears the phone's back key by itself. */
export function useBackKey(_goBack: () => boolean) {}

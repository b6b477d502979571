import { UIManager } from 'react-native';

/**
 * A dialog that closes gives the focus back to what opened it. In a browser that would scroll there, and stop the page on
 * its way to somewhere else.
 */
Object.assign(UIManager, { focus: (node: HTMLElement) => node.focus({ preventScroll: true }) });

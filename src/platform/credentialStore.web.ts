/** A browser has no protected store: the tokens lie where its other values lie. */
export { default as credentialStore } from '@react-native-async-storage/async-storage';

/*
 * Passes the icon calls on to a native module, whose name on Android differs from the one
 * elsewhere.
 */
import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';

type IconModule = { getIcon(): Promise<string>; changeIcon(name: string): Promise<void> };

/**
 * Looked up on import, which throws when the build lacks the module.
 */
const iconModule = requireNativeModule<IconModule>(Platform.OS === 'android' ? 'IconChanger' : 'ChangeIcon');

export const getIcon = () => iconModule.getIcon();
export const changeIcon = (name: string) => iconModule.changeIcon(name);

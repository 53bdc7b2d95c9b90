import 'react-native-gesture-handler';
import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';
import '@/i18n/i18n';
// Imported this early to store the URL that opened the app in the browser, before navigation changes it.
import '@/platform/links';
import { App } from '@/app/App';
import { serveContrastThemes } from '@/platform/contrastThemes';
import { keepCoveredLayouts } from '@/platform/coveredScreens';
import { startCrashReports, withCrashReports } from '@/platform/crashReports';
import { keepLaunchScreen } from '@/platform/launchScreen';
import { letMouseDragRows } from '@/platform/mouseDragging';
import { behaveLikePhone } from '@/platform/behaveLikePhone';
import { serveKeyboard } from '@/platform/serveKeyboard';
import { keepLoadingScreens } from '@/platform/screenLoading';
import { errorUtils } from '@/platform/scriptErrors';
import { loadFonts } from '@/ui/text/fonts';
import { logFatalErrors } from './logFatalErrors';

// Warnings go to the console; on the screen they would cover the app.
LogBox.ignoreAllLogs();
loadFonts();
keepLaunchScreen();
behaveLikePhone();
keepCoveredLayouts();
letMouseDragRows();
serveKeyboard();
serveContrastThemes();
startCrashReports();
logFatalErrors(errorUtils);

const Root = withCrashReports(App);
AppRegistry.registerComponent('KelvoMobile', () => Root);
// Registers the component as "main", the name that the native projects made by `expo prebuild` start.
registerRootComponent(Root);
// Last: it wraps Metro's bundle loader, which Expo has set up by now.
keepLoadingScreens();

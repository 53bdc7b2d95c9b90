import 'react-native-gesture-handler';
import { registerRootComponent } from 'expo';
import { AppRegistry, LogBox } from 'react-native';
import '@/i18n/i18n';
import { App } from '@/app/App';
import { logFatalErrors } from '@/app/startup/logFatalErrors';
import { keepCoveredLayouts } from '@/platform/coveredScreens';
import { startCrashReports, withCrashReports } from '@/platform/crashReports';
import { keepLaunchScreen } from '@/platform/launchScreen';
import { keepLoadingScreens } from '@/platform/screenLoading';
import { errorUtils } from '@/platform/scriptErrors';

// Warnings go to the console; on the screen they would cover the app.
LogBox.ignoreAllLogs();
keepLaunchScreen();
keepCoveredLayouts();
startCrashReports();
logFatalErrors(errorUtils);

const Root = withCrashReports(App);
AppRegistry.registerComponent('KelvoMobile', () => Root);
// The generated phone projects start "main".
registerRootComponent(Root);
// Only now is there surely a loader to keep at it.
keepLoadingScreens();

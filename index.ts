// Requests the start-up data before most of the app has loaded: in the browser, each import has its own script.
import '@/app/startup/askForAppInit';
import '@/app/startup/startApp';

// Requests the start-up data before most of the app has loaded: in the browser, this import has a script of its own.
import '@/app/startup/askForAppInit';
import '@/app/startup/startApp';

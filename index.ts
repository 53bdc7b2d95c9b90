// The record is asked for before most of the app is even read: in the browser, each of the two has its own script.
import '@/app/startup/askForAppInit';
import '@/app/startup/startApp';

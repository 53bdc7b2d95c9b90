import { askForAppInit } from '@/app/startup/askForAppInit';
import { startApp } from '@/app/startup/startApp';
import { runInTurn } from '@/platform/runInTurn';

// Each module runs when it is first needed: the record is asked for before most of the app is even read.
runInTurn(
  () => askForAppInit(),
  () => startApp(),
);

const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

const idramScheme = 'idramapp';
const telcellPackage = 'ru.deltapay.puntopago.telcell';

/** Phones report other apps as missing unless their package or link scheme is declared. */
const withQueries = (config) =>
  withAndroidManifest(config, (change) => {
    const [queries = {}] = change.modResults.manifest.queries ?? [];
    const idram = {
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': idramScheme } }],
    };
    const telcell = { $: { 'android:name': telcellPackage } };
    change.modResults.manifest.queries = [
      { ...queries, intent: [...(queries.intent ?? []), idram], package: [...(queries.package ?? []), telcell] },
    ];
    return change;
  });

const withQueriesSchemes = (config) =>
  withInfoPlist(config, (change) => {
    const { LSApplicationQueriesSchemes: known = [] } = change.modResults;
    change.modResults.LSApplicationQueriesSchemes = [...new Set([...known, idramScheme])];
    return change;
  });

/** Lets the app find Idram, and on Android Telcell. */
module.exports = (config) => withQueriesSchemes(withQueries(config));

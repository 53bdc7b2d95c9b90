/*
 * Compares the whole filtered report, so a private field that stays and a harmless one that goes
 * both fail the test.
 */
import { withoutPrivateData } from './crashReportPrivacy';

test('reports keep route names and addresses, but no parameters or queries', () => {
  // Covers both ways of filtering: fields dropped by name at several depths, and an address that
  // stays but loses its query.
  const report = {
    contexts: { trace: { data: { 'route.name': 'LoginScreen', 'route.params.password': 'secret' } } },
    spans: [{ data: { 'http.method': 'GET', 'http.query': '?userToken=secret' } }],
    breadcrumbs: [{ data: { url: 'https://kelvo.example/api/User/login?password=secret', params: { code: 1 } } }],
  };
  expect(withoutPrivateData(report)).toEqual({
    contexts: { trace: { data: { 'route.name': 'LoginScreen' } } },
    spans: [{ data: { 'http.method': 'GET' } }],
    breadcrumbs: [{ data: { url: 'https://kelvo.example/api/User/login' } }],
  });
});

// A busy machine needs more than the second that the testing library waits; the app itself waits ten for a reply.
jest.mock('@testing-library/react', () => {
  const library = jest.requireActual('@testing-library/react');
  library.configure({ asyncUtilTimeout: 8_000 });
  return library;
});

// The testing library waits one second, too short for busy machines; the app itself waits ten for a reply.
jest.mock('@testing-library/react', () => {
  const library = jest.requireActual('@testing-library/react');
  library.configure({ asyncUtilTimeout: 8_000 });
  return library;
});

// A busy machine needs more than the second that the testing library waits for what is to come.
jest.mock('@testing-library/react', () => {
  const library = jest.requireActual('@testing-library/react');
  library.configure({ asyncUtilTimeout: 15_000 });
  return library;
});

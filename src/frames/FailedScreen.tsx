import { FailedRequestElement } from './FailedRequestElement';
import { TitledPage } from './TitledPage';

/** Takes the place of a whole screen that couldn't be loaded or drawn. */
export const FailedScreen = ({ tryAgain }: { tryAgain: () => void }) => (
  <TitledPage showNavbarHeader={false}>
    <FailedRequestElement tryAgain={tryAgain} />
  </TitledPage>
);

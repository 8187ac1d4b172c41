import { ComingPage } from './ComingPage';

/** Pages that aren't built yet, with what will stand in their place. Who builds one takes it out of this list. */
const comingPages = {
  QualityControl: 'Your quality-control jobs will stand here.',
};

export const coming = (name: keyof typeof comingPages) => () => <ComingPage text={comingPages[name]} />;

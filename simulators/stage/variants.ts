import { ExperimentId } from '@velto-common/message-system';

const createExperiment = (id: string, variant: string) => ({
  conditions: [],
  experiment: { id, groups: [{ variant, percentage: 100 }] },
});

export type Variants = {
  /** A row for each network, or in "B" for each coin and token. */
  home?: string;
  /** After a trade: nothing, in "B" a form, in "C" a survey. */
  feedback?: string;
};

/** What the maker tries out: everybody gets these variants. */
export const chooseVariants = ({ home = 'A', feedback = 'A' }: Variants) => ({
  // Later than whatever the app has kept of an earlier stage.
  sequence: Math.floor(Date.now() / 1000),
  experiments: [
    createExperiment(ExperimentId.assetFirstHomeTableMobile, home),
    createExperiment(ExperimentId.tradingFeedbackForm, feedback),
  ],
});
export const layOutHome = (home: string) => chooseVariants({ home });

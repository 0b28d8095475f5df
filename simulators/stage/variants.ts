import { ExperimentId } from '@velto-common/message-system';

const createExperiment = (id: string, variant: string) => ({
  conditions: [],
  experiment: { id, groups: [{ variant, percentage: 100 }] },
});

export type Variants = {
  /** Home has a row for each network, or in "B" for each coin and token. */
  home?: string;
  /** After a trade, "A" asks for nothing, "B" shows a form, and "C" a survey. */
  feedback?: string;
};

/** The maker tries variants out on a part of the users. Here everybody gets the chosen ones. */
export const chooseVariants = ({ home = 'A', feedback = 'A' }: Variants) => ({
  // The app believes only newer configurations than the one that it has kept of an earlier stage.
  sequence: Math.floor(Date.now() / 1000),
  experiments: [
    createExperiment(ExperimentId.assetFirstHomeTableMobile, home),
    createExperiment(ExperimentId.tradingFeedbackForm, feedback),
  ],
});
export const layOutHome = (home: string) => chooseVariants({ home });

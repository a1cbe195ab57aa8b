import type { PollMultiSelectState } from '../../client/served';
import { createFeedContext } from '../../views/createFeedContext';

export interface CreatePollContextValues {
  question: string;
  optionsArray: { id: number; text: string }[];
  showAdvancedOption: boolean;
  addOptionsEnabled: boolean;
  anonymousPollEnabled: boolean;
  /** Results stay hidden until the poll ends. */
  liveResultsEnabled: boolean;
  userVoteFor: PollMultiSelectState;
  voteAllowedPerUser: number;
  date?: Date;
  mode: 'date' | 'time' | 'datetime';
  /** The picker is open. */
  show: boolean;
  formatedDateTime: string;
  handleQuestion(text: string): void;
  handleInputOptionsChangeFunction(index: number, text: string): void;
  addNewOption(): void;
  removeAnOption(index: number): void;
  handleShowAdvanceOption(): void;
  handleAddOptions(enabled: boolean): void;
  handleAnonymousPoll(enabled: boolean): void;
  handleLiveResults(enabled: boolean): void;
  /** Takes the position of the rule. */
  handleOnSelect(index: number): void;
  /** Takes the position of the number. */
  handleOnSelectOption(index: number): void;
  showDatePicker(): void;
  onChange(value?: Date): void;
  postPoll(): void;
}

export const [CreatePollContext, useCreatePollContext] = createFeedContext<CreatePollContextValues>(
  'useCreatePollContext must be used within an CreatePollContextProvider',
);

import type { PollMultiSelectState } from '../../client/served';
import { createFeedContext } from '../../views/createFeedContext';

/** How many options a voter picks, in the order in which it is offered. */
export const voteRules: Record<PollMultiSelectState, string> = {
  exactly: 'Exactly',
  at_max: 'At max',
  at_least: 'At least',
};
export const countOptions = (count: number) => `${count} ${count > 1 ? 'options' : 'option'}`;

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
  /** The rules by name. */
  userCanVoteForArr: string[];
  /** The rows of the list that is open: the rules, or the numbers of options. */
  userVoteForOptionsArrValue: string[];
  isActionAlertModalVisible: boolean;
  handleOpenActionModal(): void;
  hideActionModal(): void;
  /** Takes the position of the rule. */
  handleOnSelect(index: number): void;
  isSelectOptionModal: boolean;
  handleOpenOptionModal(): void;
  hideSelectOptionModal(): void;
  /** Takes the position of the number. */
  handleOnSelectOption(index: number): void;
  showDatePicker(): void;
  onChange(value?: Date): void;
  resetDateTimePicker(): void;
  postPoll(): void;
}

export const [CreatePollContext, useCreatePollContext] = createFeedContext<CreatePollContextValues>(
  'useCreatePollContext must be used within an CreatePollContextProvider',
);

/*
 * Draws the fields of a poll from top to bottom: question, options, expiry and the advanced
 * settings. What is typed or chosen goes to the poll context through its handlers and comes back
 * as props on the next render; the parts share no state with each other except through it. For
 * adding an option, removing one and opening the expiry picker, a host's own method takes the
 * place of the context's. Looks are read from STYLES during render, with the host's styles after
 * the defaults so that they win.
 */
import { useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { DateTimePicker } from '@/platform/dateTimePicker';
import { TouchArea } from '@/platform/touchArea';
import {
  ADD_OPTION_TEXT,
  ANONYMOUS_POLL_TEXT,
  DATE_PLACEHOLDER,
  LIVE_RESULT_TEXT,
  OPTION_TEXT,
  PLACEHOLDER_VALUE,
  SELECT_OPTION,
  USER_CAN_VOTE_FOR,
} from '../../client/constants';
import { STYLES, themeColors } from '../../client/theme';
import { useCreatePollCustomisableMethodsContext } from '../../views/hostContexts';
import { RemoveButton } from '../../views/kit/CancelButton';
import { CXButton, pressedLook } from '../../views/kit/CXButton';
import { CXIcon } from '../../views/kit/CXIcon';
import { CXInputText } from '../../views/kit/CXInputText';
import { CXText } from '../../views/kit/CXText';
import { ActionAlertModal } from '../../views/menus/ActionAlertModal';
import { countOptions, useCreatePollContext, voteRules } from './CreatePollContext';

const EXPIRY_LABEL = 'Poll expires on';

const looks = StyleSheet.create({
  field: { margin: 0, paddingHorizontal: 14, borderWidth: 1, borderRadius: 8, borderColor: '#80808080' },
  question: { fontSize: 18, lineHeight: 24 },
  options: { marginTop: 14, gap: 10 },
  option: { flexDirection: 'row', alignItems: 'center' },
  grow: { flex: 1 },
  remove: { width: 44, height: 44, borderWidth: 0, backgroundColor: 'transparent' },
  add: { alignSelf: 'flex-start', minHeight: 44, borderWidth: 0, backgroundColor: 'transparent' },
  label: { marginTop: 18, marginBottom: 8, fontSize: 14, lineHeight: 20 },
  choice: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
    gap: 16,
  },
  choices: { flexDirection: 'row', gap: 12 },
});

/**
 * A function, not a constant, so that STYLES is read at each render and not once when the module
 * loads.
 */
const fieldLook = () => [looks.field, STYLES.$CREATE_POLL_STYLE.inputBoxStyle];
const labelLook = () => [looks.label, STYLES.$CREATE_POLL_STYLE.labelTextStyle];

export const CreatePollForm = () => (
  <>
    <Question />
    <Options />
    <Expiry />
    <Advanced />
  </>
);

function Question() {
  const { question, handleQuestion } = useCreatePollContext();
  return (
    <CXInputText
      autoFocus
      multilineField
      testID="CreatePoll__QuestionInput"
      inputText={question}
      onType={handleQuestion}
      placeholderText={PLACEHOLDER_VALUE}
      placeholderTextColor={themeColors().secondaryText}
      textValueStyle={[looks.question, STYLES.$CREATE_POLL_STYLE.inputTextStyle]}
      inputTextStyle={fieldLook()}
    />
  );
}

/**
 * Rows are keyed by id, but the handlers take the position. When the second of three options is
 * removed, the third keeps its input and its text and is addressed as index 1 from then on.
 */
function Options() {
  const poll = useCreatePollContext();
  // A host's method is called instead of the context's, not before it. With onPollOptionCleared
  // set, a press passes the index to the host and this form removes nothing by itself.
  const { onAddOptionClicked, onPollOptionCleared } = useCreatePollCustomisableMethodsContext();
  const { primary, secondaryText } = themeColors();
  const { $CREATE_POLL_STYLE: style } = STYLES;
  // The list's length decides on the buttons: rows can be removed from three options up, in line
  // with the provider's floor of two, and the add button goes away at ten. The provider checks its
  // own limits as well, so a change here has to be matched there.
  const { optionsArray: options } = poll;
  return (
    <View style={looks.options}>
      {options.map(({ id, text }, index) => (
        <View key={id} style={looks.option}>
          <View style={looks.grow}>
            <CXInputText
              testID="CreatePoll__OptionInput"
              accessibilityLabel={`${OPTION_TEXT} ${index + 1}`}
              inputText={text}
              onType={(typed) => poll.handleInputOptionsChangeFunction(index, typed)}
              placeholderText={OPTION_TEXT}
              placeholderTextColor={secondaryText}
              textValueStyle={style.inputTextStyle}
              inputTextStyle={fieldLook()}
            />
          </View>
          {options.length > 2 && (
            <RemoveButton
              accessibilityLabel={`Remove option ${index + 1}`}
              testID="CreatePoll__RemoveOptionButton"
              onCancel={() => (onPollOptionCleared ?? poll.removeAnOption)(index)}
              hitSlop={0}
              buttonStyle={looks.remove}
            />
          )}
        </View>
      ))}
      {options.length < 10 && (
        <CXButton
          testID="CreatePoll__AddOptionButton"
          text={{
            children: ADD_OPTION_TEXT,
            textStyle: [{ color: primary, fontSize: 15 }, style.addOptionTextStyle],
          }}
          onTap={onAddOptionClicked ?? poll.addNewOption}
          buttonStyle={looks.add}
        />
      )}
    </View>
  );
}

function Expiry() {
  // With two dialogs, date is the day just chosen while the time is being picked, but
  // formatedDateTime still describes the confirmed expiry. That is why the button's text comes
  // from the latter and the picker's value from the former.
  const { date, mode, show, formatedDateTime, showDatePicker, onChange } = useCreatePollContext();
  const { onPollExpiryTimeClicked } = useCreatePollCustomisableMethodsContext();
  // Taken once, when the form mounts, so the earliest date and the starting value don't shift with
  // each render. It grows old while the form is open, which is why the provider compares with the
  // current time again.
  const [now] = useState(() => new Date());
  // This is false while the picker is closed. When open, the single control stands in place of the
  // button; a dialog is rendered after the button, which stays where it is.
  const picker = show && (
    <DateTimePicker
      label={EXPIRY_LABEL}
      mode={mode}
      value={date ?? now}
      minimumDate={now}
      onChange={onChange}
    />
  );
  return (
    <>
      <CXText textStyle={labelLook()}>{EXPIRY_LABEL}</CXText>
      {/* One control shows by itself what it has; dialogs come and go. */}
      {picker && mode === 'datetime' ? (
        picker
      ) : (
        <>
          <Choice
            testID="CreatePoll__ExpiryButton"
            label={EXPIRY_LABEL}
            text={formatedDateTime || DATE_PLACEHOLDER}
            isEmpty={!formatedDateTime}
            onPress={onPollExpiryTimeClicked ?? showDatePicker}
          />
          {picker}
        </>
      )}
    </>
  );
}

function Advanced() {
  // The two lists at the end are rendered whether or not the section is open. Both get the same
  // rows, since the context keeps one open list at a time and fills them from that: rule names for
  // the first, "1 option", "2 options" and so on for the second. Each has its own select handler,
  // because a position means a rule in one and a number in the other.
  const poll = useCreatePollContext();
  // Closing the section only hides its fields. Their values stay in the context and are posted
  // with the poll.
  const { showAdvancedOption: isOpen } = poll;
  return (
    <>
      <TouchArea
        accessibilityRole="button"
        accessibilityState={{ expanded: isOpen }}
        testID="CreatePoll__AdvancedButton"
        onPress={poll.handleShowAdvanceOption}
        style={({ pressed }) => [looks.row, { marginTop: 12 }, pressed && pressedLook]}
      >
        <CXText selectable={false} textStyle={{ fontSize: 15, fontFamily: STYLES.$FONT_TYPES.MEDIUM }}>
          Advanced
        </CXText>
        <CXIcon drawing={isOpen ? 'ChevronUp' : 'ChevronDown'} width={20} height={20} />
      </TouchArea>
      {isOpen && (
        <>
          <Option
            testID="CreatePoll__AddOptionsSwitch"
            label="Allow voters to add options"
            isOn={poll.addOptionsEnabled}
            onChange={poll.handleAddOptions}
          />
          <Option
            testID="CreatePoll__AnonymousSwitch"
            label={ANONYMOUS_POLL_TEXT}
            isOn={poll.anonymousPollEnabled}
            onChange={poll.handleAnonymousPoll}
          />
          <Option
            testID="CreatePoll__LiveResultsSwitch"
            label={LIVE_RESULT_TEXT}
            isOn={poll.liveResultsEnabled}
            onChange={poll.handleLiveResults}
          />
          <CXText textStyle={labelLook()}>{USER_CAN_VOTE_FOR}</CXText>
          <View style={looks.choices}>
            <View style={looks.grow}>
              <Choice
                testID="CreatePoll__VoteRuleButton"
                label={USER_CAN_VOTE_FOR}
                text={voteRules[poll.userVoteFor]}
                onPress={poll.handleOpenActionModal}
              />
            </View>
            <View style={looks.grow}>
              <Choice
                testID="CreatePoll__VoteCountButton"
                label={USER_CAN_VOTE_FOR}
                text={countOptions(poll.voteAllowedPerUser)}
                onPress={poll.handleOpenOptionModal}
              />
            </View>
          </View>
        </>
      )}
      <ActionAlertModal
        actionAlertModalVisible={poll.isActionAlertModalVisible}
        optionsList={poll.userVoteForOptionsArrValue}
        hideActionModal={poll.hideActionModal}
        onSelect={poll.handleOnSelect}
      />
      <ActionAlertModal
        actionAlertModalVisible={poll.isSelectOptionModal}
        optionsList={poll.userVoteForOptionsArrValue}
        hideActionModal={poll.hideSelectOptionModal}
        onSelect={poll.handleOnSelectOption}
      />
    </>
  );
}

interface ChoiceProps {
  /** What it is about, for those who hear it. */
  label: string;
  /**
   * Shown on the button and, unless isEmpty is set, spoken after the label.
   */
  text: string;
  /**
   * The text is only a placeholder. It is then drawn in the secondary colour and left out of the
   * spoken label: "Poll expires on" alone, not followed by the placeholder.
   */
  isEmpty?: boolean;
  /**
   * Called without arguments, so the press event doesn't reach a handler that might take it for a
   * value.
   */
  onPress(): void;
  testID: string;
}

/**
 * Looks like an input field but opens a picker or a list, hence the field's border and the
 * chevron. The text can't be selected, so that a long press isn't taken for a selection.
 */
const Choice = ({ label, text, isEmpty, onPress, testID }: ChoiceProps) => (
  <TouchArea
    accessibilityRole="button"
    accessibilityLabel={isEmpty ? label : `${label}: ${text}`}
    accessibilityHint={SELECT_OPTION}
    testID={testID}
    onPress={() => onPress()}
    style={({ pressed }) => [fieldLook(), looks.choice, pressed && pressedLook]}
  >
    <CXText
      selectable={false}
      textStyle={[
        isEmpty && { color: themeColors().secondaryText },
        STYLES.$CREATE_POLL_STYLE.inputTextStyle,
      ]}
    >
      {text}
    </CXText>
    <CXIcon drawing="ChevronDown" width={18} height={18} />
  </TouchArea>
);

interface OptionProps {
  testID: string;
  label: string;
  isOn: boolean;
  /**
   * Gets the new state, not an event, so the context's setters can be passed as they are.
   */
  onChange(isOn: boolean): void;
}

/**
 * The switch holds no state of its own: it shows isOn, and a press shows for good only once
 * onChange has led to a new value. The label stands beside it as separate text, so it is given to
 * the switch again for screen readers.
 */
const Option = ({ testID, label, isOn, onChange }: OptionProps) => (
  <View style={looks.row}>
    <CXText selectable={false} textStyle={[looks.grow, STYLES.$CREATE_POLL_STYLE.labelTextStyle]}>
      {label}
    </CXText>
    <Switch
      accessibilityLabel={label}
      testID={testID}
      value={isOn}
      onValueChange={onChange}
      trackColor={{ true: STYLES.$CREATE_POLL_STYLE.switchColor ?? STYLES.$COLORS.PRIMARY }}
      thumbColor="white"
    />
  </View>
);

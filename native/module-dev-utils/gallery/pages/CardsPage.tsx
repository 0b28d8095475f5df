/*
 * Shows the card, row, list and table components with fixed sample content, grouped into titled
 * sections. It is one static tree without hooks: the texts, icons and states are written in place,
 * and handlers that are passed lead to a function that does nothing. What can open or advance,
 * such as the accordion or the stepper, gets its content here but no current position, so that
 * state is not the page's to keep. Only the compact cards come from an exported list of variants;
 * other samples have to be added by hand.
 */
import {
  AccordionItemList,
  AccordionItemText,
  AccordionList,
  BulletListItem,
  Button,
  ButtonPair,
  Card,
  CardDivider,
  CardStepper,
  CardWithIconLayout,
  COMPACT_CARD_VARIANTS,
  CompactCardWithIconLayout,
  DetailRow,
  ErrorMessage,
  ForeignText,
  HeaderedCard,
  IconList,
  IconListTextItem,
  IconListTitledItem,
  IconSquare,
  LinkRow,
  PressableCardWithIconLayout,
  RowsCard,
  SectionHeader,
  StepList,
  Table,
  Td,
  Text,
  Th,
  TimelineDetailsCard,
  TitledSection,
  Tr,
  VStack,
} from '@velto-native/atoms';
import { Section } from '../Section';

/**
 * Stands in wherever a sample takes a handler: presses, the link of a section header, and the end
 * of the stepper. Being defined outside of the component, it is the same function on each render.
 * Pressing a sample therefore shows only the component's own feedback, and the page around it
 * stays as it was.
 */
const nothing = () => {};

/**
 * Samples of one component differ in a single respect where possible, so that a change in looks
 * can be traced to a prop. The four Cards go from plain to a coloured edge, a banner without
 * alertPosition, and a banner with "bottom", which also has a button label and a divider between
 * its texts. The compact cards print their variant as the subtitle, while the disabled one leaves
 * the variant out and shows the default. StepList gets one step for each of done, active, failed
 * and open. In stepToContentMap the numeric keys 1 and 2 give the steps their places, not the
 * order of writing.
 */
export const CardsPage = () => (
  <>
    <Section title="Card">
      <Card>
        <Text>Plain</Text>
      </Card>
      <Card borderColor="borderCritical">
        <Text>With a coloured edge</Text>
      </Card>
      <Card alertProps={{ intent: 'warning', title: 'This wallet has no backup yet.' }}>
        <Text>With a banner on top</Text>
      </Card>
      <Card
        alertPosition="bottom"
        alertProps={{
          intent: 'critical',
          title: 'The device did not pass a check.',
          buttonLabel: 'What to do',
        }}
      >
        <VStack spacing="sp12">
          <Text>With a banner below</Text>
          <CardDivider />
          <Text>After a line from edge to edge</Text>
        </VStack>
      </Card>
    </Section>
    <Section title="Cards with icons">
      <CardWithIconLayout
        icon="korvelBackup"
        title="Check your backup"
        alertBoxProps={{ intent: 'info', title: 'Last checked a year ago.' }}
      >
        <Text variant="body-sm" color="contentSecondary">
          Make sure that the words you wrote down restore this wallet.
        </Text>
      </CardWithIconLayout>
      {COMPACT_CARD_VARIANTS.map((variant) => (
        <CompactCardWithIconLayout
          key={variant}
          variant={variant}
          icon="shieldCheck"
          title="Device authenticity"
          subtitle={variant}
          onPress={nothing}
        />
      ))}
      <CompactCardWithIconLayout icon="gear" title="Disabled" isDisabled onPress={nothing} />
      <PressableCardWithIconLayout
        icon="plugsConnected"
        title="Connect a device"
        description="By cable or without"
        onPress={nothing}
      />
    </Section>
    <Section title="HeaderedCard, TitledSection">
      <HeaderedCard title="Fee" buttonTitle="Change" buttonIcon="caretRight">
        <Text>Normal, about 10 minutes</Text>
      </HeaderedCard>
      <TitledSection title="Help">
        <Card>
          <Text>Inside of a section</Text>
        </Card>
      </TitledSection>
    </Section>
    <Section title="RowsCard, SectionHeader, DetailRow, ButtonPair">
      <SectionHeader title="Details" link="All 5" onPressLink={nothing} />
      <RowsCard>
        <DetailRow label="Date">Dec 14, 2026, 09:41</DetailRow>
        <DetailRow label="From">Bitcoin #1, which has a long name</DetailRow>
      </RowsCard>
      <ButtonPair>
        <Button iconLeft="arrowLineUp" onPress={nothing}>
          Send
        </Button>
        <Button intent="neutral" priority="secondary" iconLeft="arrowLineDown" onPress={nothing}>
          Receive
        </Button>
      </ButtonPair>
    </Section>
    <Section title="LinkRow, ForeignText">
      <RowsCard>
        <LinkRow
          icon={<IconSquare icon="clock" intent="warning" />}
          title="Unstaking"
          note="Ready in 3 days"
          value={<Text variant="body-md-strong">0.5 ETH</Text>}
          onPress={nothing}
        />
        <LinkRow title="Provider’s help" onPress={nothing} />
      </RowsCard>
      <ForeignText before="Calls itself">Claim 500 USDC at example.xyz</ForeignText>
    </Section>
    <Section title="StepList">
      <Card>
        <StepList
          steps={[
            { title: 'Allow 25 USDC', state: 'done' },
            { title: 'Deposit', note: 'About 15 seconds', state: 'active' },
            { title: 'Withdraw', note: 'The network refused it', state: 'failed' },
            { title: 'Earn', note: 'From the next block on', state: 'open' },
          ]}
        />
      </Card>
    </Section>
    <Section title="TimelineDetailsCard">
      <TimelineDetailsCard
        headerTitle="When you get it"
        headerIconName="clock"
        items={[
          { id: 'sent', title: 'The transaction is confirmed', description: '10 min' },
          { id: 'paid', title: 'The provider pays out to your bank account', description: '1 day' },
        ]}
      />
    </Section>
    <Section title="AccordionList">
      <Card>
        <AccordionList
          items={[
            {
              iconName: 'shield',
              title: 'Who can see my coins?',
              content: (
                <AccordionItemText>
                  Everybody who knows an address of yours sees what it holds.
                </AccordionItemText>
              ),
            },
            {
              iconName: 'password',
              title: 'What if I lose my phone?',
              content: (
                <AccordionItemList>
                  <BulletListItem>Your coins are safe: the keys are in the device.</BulletListItem>
                  <BulletListItem>Install the app on another phone and connect it.</BulletListItem>
                </AccordionItemList>
              ),
            },
          ]}
        />
      </Card>
    </Section>
    <Section title="IconList">
      <IconList>
        <IconListTextItem icon="check">Write the words down on paper</IconListTextItem>
        <IconListTextItem icon="x" intent="critical">
          Never type them into a phone
        </IconListTextItem>
        <IconListTitledItem icon={3} title="Keep them in a safe place">
          Whoever has them has your coins.
        </IconListTitledItem>
      </IconList>
    </Section>
    <Section title="Table">
      <Card>
        <Table>
          <Tr>
            <Th>Network</Th>
            <Td>
              <Text>Bitcoin</Text>
            </Td>
          </Tr>
          <Tr>
            <Th>Confirmations</Th>
            <Td>
              <Text>6</Text>
            </Td>
          </Tr>
        </Table>
      </Card>
    </Section>
    <Section title="CardStepper">
      <CardStepper
        buttonsActionType="destructive"
        primaryButtonText="I understand"
        secondaryButtonText="Not yet"
        onFinish={nothing}
        stepToContentMap={{
          1: {
            icon: 'trash',
            header: 'Everything on the device is erased',
            description: 'Keys, labels and settings are gone for good.',
          },
          2: {
            icon: 'korvelBackup',
            header: 'You have your backup',
            description: 'Without it the coins are lost.',
          },
        }}
      />
    </Section>
    <ErrorMessage errorMessage="the backend does not answer" />
  </>
);

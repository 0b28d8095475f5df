import * as shared from '@velto-common/analytics';
import { expect, it } from 'vitest';
import * as events from './events';
import { EventType } from './events/eventTypes';

const catalogue = Object.entries(events).map(([key, { name }]) => ({ key, name }));

it('gives every event a valid name of its own', () => {
  expect(catalogue.filter(({ name }) => shared.validateAnalyticsEventName(name))).toEqual([]);
  expect(new Set(catalogue.map(({ name }) => name)).size).toBe(catalogue.length);
  const sharedNames = Object.values(shared.EventType);
  expect(catalogue).toHaveLength(sharedNames.length + Object.keys(EventType).length);
});

it('holds the 89 events of the phone and the one of its exchange flow, each under its member', () => {
  const own = Object.entries(EventType);
  expect(own).toHaveLength(90);
  for (const [member, name] of own) {
    const key = `${member[0]?.toLowerCase()}${member.slice(1)}Event`;
    expect(catalogue).toContainEqual({ key, name });
  }
});

it('refuses a wrong attribute when it is compiled', () => {
  const client = new shared.QueuedAnalytics({ version: '1.0.0', app: 'velto' });
  client.report({ type: events.switcherEvent.name, payload: { action: 'portfolioTracker' } });
  // @ts-expect-error the value is none of the event's
  client.report({ type: events.switcherEvent.name, payload: { action: 'elsewhere' } });
  // @ts-expect-error the attribute is none of the event's
  client.report({ type: events.settingsDiscreetToggleEvent.name, payload: { enabled: true } });
  // @ts-expect-error an attribute is missing
  client.report({ type: events.screenChangeEvent.name, payload: { currentScreen: 'Home' } });
});

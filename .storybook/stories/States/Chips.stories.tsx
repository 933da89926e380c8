import type { Meta, StoryObj } from '@storybook/react-native';
import { useState } from 'react';

import { Badge } from '@/design-system/avatars/Badge';
import { Chip } from '@/design-system/chips/Chip';
import { SegmentedButtons } from '@/design-system/chips/SegmentedButtons';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';

import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Chips' };

export default meta;

const views = [
  { value: 'list', label: 'List', icon: 'List' },
  { value: 'chart', label: 'Chart' },
  { value: 'table', icon: 'Table', accessibilityLabel: 'Table' },
];

export const Chips: StoryObj = {
  render: function Render() {
    const [view, setView] = useState('list');
    return (
      <Page>
        <Section isRow title="Chips">
          <Chip id={0} label="Idle" />
          <Chip id={1} label="Selected" selected />
          <Chip disabled id={2} label="Disabled" />
          <Chip count={3} id={3} label="Count" />
          <Chip count={1200} icon={<QuorvelIcon name="Sliders" size={16} />} id={4} label="Icon and count" selected />
          <Chip icon={<QuorvelIcon name="SortAscending" size={16} />} id={5} />
        </Section>
        <Section title="Segmented buttons">
          <SegmentedButtons buttons={views} onValueChange={setView} value={view} />
          <SegmentedButtons buttons={views.slice(0, 2)} onValueChange={setView} value={view} />
          <SegmentedButtons buttons={views.slice(0, 1)} onValueChange={setView} value={view} />
        </Section>
        {(['primary', 'secondary', 'disabled'] as const).map((variant) => (
          <Section isRow key={variant} title={`Badges, ${variant}`}>
            <Badge variant={variant}>0</Badge>
            <Badge variant={variant}>5</Badge>
            <Badge variant={variant}>128</Badge>
            <Badge variant={variant}>In Cellar</Badge>
            <Badge icon={{ name: 'Wine' }} variant={variant} />
            <Badge icon={{ name: 'Wine' }} variant={variant}>
              12
            </Badge>
            <Badge icon={{ name: 'CaretDown', side: 'right' }} variant={variant} withShadow>
              Shadow
            </Badge>
          </Section>
        ))}
      </Page>
    );
  },
};

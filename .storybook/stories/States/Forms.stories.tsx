import type { Meta, StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';

import { FormInput } from '@/design-system/forms/FormInput';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { Switch } from '@/design-system/inputs/choices/Switch';
import { AnimateHeight } from '@/design-system/scaffolding/AnimateHeight';
import { Loading } from '@/design-system/scaffolding/Loading';
import { LoadingInPlace } from '@/design-system/scaffolding/LoadingInPlace';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { Text } from '@/design-system/text/Text';

import { inNavigation } from '../../decorators';
import { Page, Section } from './Page';

const meta: Meta = { title: 'Design System/States/Forms' };

export default meta;

export const Forms: StoryObj = {
  render: function Render() {
    const [isHidden, setIsHidden] = useState(false);
    const [isSubmitting, setIsSubmitting] = useState(false);

    const submit = () => {
      setIsSubmitting(true);
      setTimeout(() => setIsSubmitting(false), 2000);
    };
    return (
      <ScrollableStickyForm
        buttonText="Save"
        onSubmit={submit}
        scrollViewContentStyle={{ padding: 16 }}
        secondarySubmitButtonProps={{ label: 'Clear' }}
        submitting={isSubmitting}
      >
        <Section title="Animated height">
          <Switch onChange={(isOn) => setIsHidden(!isOn)} value={!isHidden} />
          <AnimateHeight hide={isHidden}>
            <InputWithLabel autoFocus={false} title="Note" />
          </AnimateHeight>
          <Text>Moves up and down</Text>
          <View style={{ height: 120 }}>
            <Loading />
          </View>
          <LoadingInPlace loading={isSubmitting}>
            <Text>Keeps its space while it is being saved</Text>
          </LoadingInPlace>
        </Section>
      </ScrollableStickyForm>
    );
  },
};

export const Rules: StoryObj = {
  decorators: [inNavigation],
  render: function Render() {
    const { control } = useForm({
      defaultValues: { city: 'Beaune', email: '' },
      errors: { email: { type: 'required', message: 'Please enter an email.' } },
    });
    return (
      <Page>
        <Section title="Fields of a form">
          <FormInput autoFocus={false} control={control} name="city" title="City" />
          <FormInput autoFocus={false} control={control} name="email" title="Email" />
        </Section>
      </Page>
    );
  },
};

export const Sections: StoryObj = {
  render: () => (
    <ScrollView contentContainerStyle={formStyles.screenContainer}>
      <View style={formStyles.formContainer}>
        <View style={formStyles.wineContext}>
          <Text style={{ padding: 16 }}>The wine that the form is about</Text>
        </View>
        <ScreenSection isFirst style={formStyles.section}>
          <InputWithLabel autoFocus={false} multiline={false} title="Store" />
          <InputWithLabel autoFocus={false} multiline={false} title="Price" />
        </ScreenSection>
        <ScreenSection isLast style={formStyles.section}>
          <InputWithLabel autoFocus={false} title="Note" />
        </ScreenSection>
      </View>
    </ScrollView>
  ),
};

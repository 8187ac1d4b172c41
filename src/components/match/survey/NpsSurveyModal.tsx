/*
 * Shows the survey as a card over a dimmed page, in two steps that a single state tells apart:
 * without a score the question is shown, with one the page for its category. Submitting the
 * question reports the score and turns the page; the buttons after that only call back. Closing is
 * left to the parent, which sets visible to false. That unmounts the survey and forgets the score.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { moderateScale, scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { PlainButton } from '@/ui/buttons/PlainButton';
import { SolidButton } from '@/ui/buttons/SolidButton';
import { TapArea } from '@/ui/TapArea';
import { TransparentModal } from '@/ui/TransparentModal';
import { Text } from '@/ui/text/Text';
import { breakInTwoLines } from './breakInTwoLines';
import { categoryForScore, type NpsCategory } from './categoryForScore';
import { ScorePage } from './ScorePage';

interface NpsSurveyModalProps {
  visible: boolean;
  /**
   * Called when the first page is submitted, before the user has chosen what to do on the second.
   */
  onScoreSelected: (score: number) => void;
  /** The user follows the invitation of the second page. */
  onPrimaryAction: (score: number) => void;
  /** Without a score when the user gave none. */
  onDismiss: (score?: number) => void;
}

/** Asks for a score, then for what fits to it. Each showing begins with the question. */
export const NpsSurveyModal = ({ visible, ...props }: NpsSurveyModalProps) =>
  visible ? <Survey {...props} /> : null;

/**
 * Holds the score for one showing. The backdrop, the cross, the modal's own close request and the
 * "not now" button all end in the same dismiss.
 */
function Survey({ onScoreSelected, onPrimaryAction, onDismiss }: Omit<NpsSurveyModalProps, 'visible'>) {
  // Undefined means not answered yet. 0 is a real score, so the page is chosen by comparing with
  // undefined; a plain truth test would show the question again after a 0.
  const [score, setScore] = useState<number>();
  // Passes on undefined from the first page, even if the slider was moved there: a score counts
  // from its submission.
  const dismiss = () => onDismiss(score);
  return (
    <TransparentModal title={strings.nps.question_title} animationType="fade" onClose={dismiss}>
      <TapArea style={[StyleSheet.absoluteFill, styles.backdrop]} onPress={dismiss} />
      <View style={styles.frame}>
        <View style={[styles.card, { backgroundColor: themeProvider.colors.card.background }]}>
          {score === undefined ? (
            <Page step={1} title={strings.nps.question_title} body={strings.nps.question_body}>
              <ScorePage
                onSubmit={(chosen) => {
                  onScoreSelected(chosen);
                  // The one place that sets the score, and never back to undefined, so there is no
                  // way back to the question within a showing.
                  setScore(chosen);
                }}
              />
            </Page>
          ) : (
            <CategoryPage
              category={categoryForScore(score)}
              onPrimaryAction={() => onPrimaryAction(score)}
              onDismiss={dismiss}
            />
          )}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={strings.buttons.close}
            hitSlop={12}
            onPress={dismiss}
            style={styles.close}
          >
            <FontAwesome name="times" size={scale(18)} color={themeProvider.colors.card.contentSubtle} />
          </Pressable>
        </View>
      </View>
    </TransparentModal>
  );
}

/**
 * A function, so that the texts are read when a page is drawn; a constant would keep those found
 * when the module was loaded. The record type demands an entry for each category.
 */
const invitations = (): Record<NpsCategory, [title: string, body: string, button: string]> => {
  const { nps } = strings;
  return {
    promoter: [nps.promoter_title, nps.promoter_body, nps.leave_review],
    passive: [nps.passive_title, nps.passive_body, nps.share_a_thought],
    detractor: [nps.detractor_title, nps.detractor_body, nps.give_feedback],
  };
};

interface CategoryPageProps {
  category: NpsCategory;
  onPrimaryAction: () => void;
  onDismiss: () => void;
}

/**
 * Same layout for the three categories, which differ in their texts alone. What the main button
 * leads to is decided by the parent from the score.
 */
function CategoryPage({ category, onPrimaryAction, onDismiss }: CategoryPageProps) {
  const [title, body, button] = invitations()[category];
  return (
    <Page step={2} title={title} body={body}>
      <SolidButton onPress={onPrimaryAction}>{button}</SolidButton>
      <PlainButton size={themeProvider.textSizes.medium} onPress={onDismiss} style={styles.notNow}>
        {strings.nps.not_now}
      </PlainButton>
    </Page>
  );
}

interface PageProps {
  step: 1 | 2;
  title: string;
  body: string;
  children: ReactNode;
}

/**
 * Common frame of both steps. Dots up to the current step have the full colour, later ones the
 * same colour with 33 appended as its alpha, about a fifth. That needs a content colour of six hex
 * digits.
 */
function Page({ step, title, body, children }: PageProps) {
  const { content } = themeProvider.colors.card;
  return (
    <>
      <Text bold center textSize={themeProvider.textSizes.massive} color={content} style={styles.title}>
        {title}
      </Text>
      <View accessible accessibilityLabel={`Step ${step} of 2`} style={styles.dots}>
        {[1, 2].map((dot) => (
          <View key={dot} style={[styles.dot, { backgroundColor: dot <= step ? content : `${content}33` }]} />
        ))}
      </View>
      <Text center medium color={content} style={styles.body}>
        {breakInTwoLines(body)}
      </Text>
      {children}
    </>
  );
}

/**
 * The frame lies over the backdrop and fills it. With box-none it takes no touches itself, so a
 * press beside the card reaches the backdrop and dismisses; without it such presses would be lost.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#00000080' },
  frame: { flex: 1, justifyContent: 'center', padding: scale(20), pointerEvents: 'box-none' },
  card: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    borderRadius: 16,
    paddingHorizontal: scale(20),
    paddingVertical: verticalScale(20),
  },
  close: { position: 'absolute', top: 14, right: 16 },
  title: { marginHorizontal: scale(20) },
  dots: { flexDirection: 'row', alignSelf: 'center', gap: 6, marginVertical: verticalScale(12) },
  dot: { width: moderateScale(7), aspectRatio: 1, borderRadius: moderateScale(3.5) },
  body: { marginBottom: verticalScale(16) },
  notNow: { minHeight: 44, marginTop: verticalScale(6) },
});

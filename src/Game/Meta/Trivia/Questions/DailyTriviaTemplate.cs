/*
 * Builds the modal of the daily question and wires its parts into DailyTriviaViewPresenter. The
 * question and answer screens come from TriviaLook and lie at the same place, since they are shown
 * in turn. Header and AddReward add what only the daily question has; AnswerScreen calls AddReward
 * back with the strip and the button that it has made.
 */
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Trivia.Questions;

[Template("DailyTriviaModal")]
internal static class DailyTriviaTemplate
{
    /// <summary>
    /// The body is 1120 high, so it reaches from 448 down to -672 in a panel that ends at -740. The
    /// header, 170 high around 560, ends at 475 and so stays clear of it.
    /// </summary>
    private const float BodyY = -112;

    public static SceneObject Build(UiBuilder ui) => ui.Modal<DailyTriviaViewPresenter>(
        "DAILY_TRIVIA_TITLE",
        new(960, 1480),
        (view, panel) =>
        {
            view._questionScreen = ui.QuestionScreen(panel, BodyY);
            view._answerScreen = ui.AnswerScreen<DailyTriviaAnswerScreen>(
                panel, BodyY, (screen, strip, button) => AddReward(ui, screen, strip, button));
            view._header = Header(ui, panel);
        },
        at: new(0, -50));

    private static DailyTriviaHeader Header(UiBuilder ui, SceneObject panel)
    {
        var header = ui.TriviaScreen<DailyTriviaHeader>(panel, "Header", 170, 560);
        SceneObject root = header.SceneObject;
        header._progressBar = ui.PinnedBar(root, 690, new(-48, 26));
        header._speechBubbleButton = ui.IconButton(root, "InfoButton", "info", 80, new(378, 26));

        SceneObject place = ui.Object(root, "Bubble", new(760, 170), new(0, -130));
        SceneObject tooltip = ui.Piece(place, "Tooltip", "tooltip", new(760, 170)).SceneObject;
        ui.Paragraph(tooltip, "Text", "DAILY_TRIVIA_STREAK_INFO", TextStyle.Plate with { Size = 34 }, new(700, 146));
        // Only the tooltip starts hidden; its holder stays active and carries the bubble
        // component.
        tooltip.SetActive(false);
        header._speechBubble = place.Add<GenericSpeechBubble>(bubble =>
        {
            (bubble._infoSpeechBubbleObject, bubble._dependentObjects) = (place, [tooltip]);
            (bubble._infoSpeechBubbleButton, bubble._autoHide) = (tooltip.Add<UiButton>(), true);
        });
        return header;
    }

    private static void AddReward(UiBuilder ui, DailyTriviaAnswerScreen screen, SceneObject strip, LookButton button)
    {
        // Gives the screen hold of the continue button's label, so that it can change the text.
        screen._claimButtonText = button.Label!.Localized();
        screen._streakLostHolder = ui.Remark(strip, "StreakLost", "mate", "DAILY_TRIVIA_COMEBACK");

        SceneObject reward = screen._rewardHolder = ui.Object(strip, "Reward");
        screen._rewardTitleText =
            ui.Label(reward, "Title", "DAILY_TRIVIA_REWARD_TITLE", TextStyle.Heading, new(800, 60), new(0, 62)).Localized();
        SceneObject row = ui.Object(reward, "Amounts", new(800, 110), new(0, -28));
        row.Add<UiRow>(static added => (added.Spacing, added.Alignment) = (20, Alignment.MiddleCenter));
        screen._baseReward = ui.Currency<UICurrencyBaseComponent>(row, "Base", 100);
        SceneObject plus = ui.Value(row, "Plus", "+", TextStyle.Amount, new(50, 100)).SceneObject;
        screen._bonusReward = ui.Currency<UICurrencyBaseComponent>(row, "Bonus", 100);
        screen._rewardBadgeText = ui.Tag(row, "Badge", "", 104);
        screen._rewardBadgeText.Holder().KeepSize(104, 62);
        // Grouped so that they can be switched together, which leaves the base reward alone in the
        // row.
        screen._extraRewardHolders = [plus, screen._bonusReward.SceneObject, screen._rewardBadgeText.Holder()];
    }
}

/*
 * Builds the scene objects of the screen on which a doubled daily reward is claimed and hands its
 * parts to DailyTriviaClaimScreen. The dimmer and a generic reward screen are made first; the
 * counter, the tag and the text are then put inside that reward screen.
 */
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Look;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Trivia.Questions;

[Template("DailyTriviaClaimScreen")]
internal static class DailyTriviaClaimTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        DailyTriviaClaimScreen screen = root.Add<DailyTriviaClaimScreen>();
        screen._group = root.Add<UiGroup>();
        ui.Dimmer(root);
        screen._rewardScreen = ui.RewardScreen(root);

        // The coins that the reward screen copies count up from the amount before it was doubled.
        GoalRewardsWidget widget = screen._rewardScreen._goalRewardsWidget;
        // The new counter goes under the parent of the old template, so that parent has to be read
        // before the field is overwritten below.
        screen._animatedCurrency = ui.RewardCurrency<UICurrencyAnimatedComponent>(
            widget._overridenCoinsTemplate.Transform.Parent!.SceneObject, "DoubledCoins");
        widget._overridenCoinsTemplate = screen._animatedCurrency.SceneObject;

        SceneObject content = screen._rewardScreen.SceneObject;
        UiText doubled = ui.Tag(content, "Doubled", "", 120, new(190, 220));
        (doubled.Text, screen._doubledHolder) = ("x2", doubled.Holder());
        TextStyle style = TextStyle.Tip with { Size = 44 };
        screen._comeBackTitle =
            ui.Paragraph(content, "ComeBack", "DAILY_TRIVIA_COMEBACK", style, new(880, 130), new(0, -300)).Localized();
        return root;
    }
}

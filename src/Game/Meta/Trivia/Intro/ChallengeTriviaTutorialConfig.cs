/*
 * Builds the tutorial page in code: a streak step that also yields the content component, then a
 * step about sending a challenge and one about the prize.
 */
using Tilewind.Meta.DiscoBalls;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Trivia.Intro;

[DataAsset(Name)]
internal static class ChallengeTriviaTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_ChallengeTrivia";

    public static GenericTutorialModalConfig Build()
    {
        // Handed to each step call, so a further step needs a higher count and the next index.
        const int steps = 3;
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage("CHALLENGE_TRIVIA_TITLE");
        // Comes before the second step, whose text is stored in this component for Setup to put
        // the number of wins into.
        var content = ui.StreakStep<ChallengeTriviaTutorialContent>(page, steps, "CHALLENGE_TRIVIA_TUTORIAL_WIN");

        (SceneObject globe, content._descriptionText) = ui.TutorialStep(page, 1, steps, "CHALLENGE_TRIVIA_TUTORIAL_SEND");
        ui.Floating(globe, "Globe", "challenge-globe", 240, new(0, 6));

        SceneObject prize = ui.TutorialStep(page, 2, steps, "CHALLENGE_TRIVIA_TUTORIAL_ANSWER").Picture;
        ui.Icon(prize, "Quiz", "quiz", 150, new(-66, 50));
        ui.Icon(prize, "Coins", "coins", 190, new(50, -36));
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}

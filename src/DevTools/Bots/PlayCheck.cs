using Tilewind.DevTools.Journeys;
using Tilewind.Levels.Ending;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Bots;

/// <summary>Checks that the game still plays, whatever has happened to it.</summary>
internal sealed class PlayCheck(Journey journey, Random random, BotFindings findings)
{
    private const double LongestShowSeconds = 45;
    private const double LongestFadeSeconds = 3;

    private static readonly string[] s_buttons = ["MenuButton", "JournalTab", "RanksTab", "TeamTab", "CardsTab"];

    /// <summary>Uses the open board and the buttons of the map, and ends there.</summary>
    /// <exception cref="JourneyException">The game is locked.</exception>
    public void Check()
    {
        journey.WaitForScreen(ScreenType.Map | ScreenType.Levels);
        journey.WaitUntil(IsBoardReady, "the board takes a move", LongestShowSeconds);

        // The way to the map would push the steps that led here out of the report.
        var guide = new Wayfinder(journey, random, new BotHand(journey, random, new BotFindings(TextWriter.Null)));
        guide.ReachMap();
        journey.WaitUntil(static () => !IsAnyModalVisible, "all modals have left the map", LongestFadeSeconds);

        var hand = new BotHand(journey, random, findings);
        hand.Press(Wayfinder.FindPlayButton()!);
        guide.ReachMap();
        foreach (Component button in s_buttons.Select(BotHand.FindTarget).OfType<Component>())
        {
            hand.Press(button);
            guide.ReachMap();
        }
    }

    private static bool IsAnyModalVisible => Sight.FindAll<ModalsViewPresenter>().Any(static view => view.IsVisible());

    /// <summary>Whether a move can be made, or something lies over the board that comes first.</summary>
    private bool IsBoardReady() =>
        !journey.IsOn(ScreenType.Levels)
        || BotHand.CanMove
        || journey.Modals.IsShowingAModal(includingQueue: true)
        || TutorialGuide.Step is not null
        || TutorialGuide.FindTouch() is not null
        || Sight.Find<LevelExitMenuController>()?.IsOpen == true;
}

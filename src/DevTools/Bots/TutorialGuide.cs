using System.Numerics;
using Engine.Testing;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Meta.Narrative;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;
using Tilewind.Meta.Tutorials.Lessons;

namespace Tilewind.DevTools.Bots;

/// <summary>Reads from the screen what a tutorial or a dialog wants the player to do, for bots and journeys.</summary>
internal static class TutorialGuide
{
    /// <summary>True while a lesson or a screen locker would swallow a touch that it has not asked for.</summary>
    public static bool HoldsInput =>
        Step is { } step && (step is Match3Tutorial || step._screenLocker.ActiveInHierarchy) && !IsCovered(step);

    public static BaseStep? Step => Sight.Find<TutorialPlaybackController>()?.CurrentStep;

    /// <summary>
    /// Returns the drag that is asked for, in screen pixels; a tap has two equal points. Null if there is none.
    /// </summary>
    public static (Vector2 From, Vector2 To)? FindTouch()
    {
        if (Sight.Find<TutorialTapPanel>() is not null || Sight.Find<DialogModalViewPresenter>() is not null)
            return TapAt(GameScreen.Size * new Vector2(0.5f, 0.75f));
        if (Step is not Match3Tutorial { WaitingSubStep: { } lesson } step || IsCovered(step))
            return null;
        if (lesson.AllowedToMoveTiles is { Count: > 0 } cells && Sight.Find<GameController>() is { } board)
            return (PlayerBot.OnScreen(board, cells[0]), PlayerBot.OnScreen(board, cells[^1]));

        TutorialElementsHighlighter button =
            TutorialMatch3ElementsHighlighter.GetMatch3ElementsOfType(lesson.ArrowMatch3Element)[0];
        return TapAt(TestStage.MiddleOf((UiRect)button.Transform));
    }

    private static bool IsCovered(BaseStep step) => step is Match3Tutorial { IsCovered: true };

    private static (Vector2, Vector2) TapAt(Vector2 place) => (place, place);
}

/*
 * Runs two substeps, first the hint and then the speech. The hint step listens for a move, waits
 * for the board to rest and starts an endless animation routine, whose cleanup it registers with
 * Hold. The speech then stays until INTSubscriptionInvoked reports the move, after which a
 * subclass may play an outro. Independently of the substeps, each frame hides the speech while a
 * window lies above it.
 */
using System.Collections;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Match3.Render.Hints;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Lessons;

namespace Tilewind.Meta.Tutorials.LevelSteps;

/// <summary>Hints at a fixed move, with a speech, until the player has made any move.</summary>
public abstract class FirstMoveStep : BaseStep
{
    private const float HintPauseSeconds = 3;
    private const float HintMoveDistance = 1.1f;
    private const int HintLoops = 2;

    [Authored]
    internal SceneObject _intro1Screen = null!;

    private LevelExitMenuController? _menu;
    private UiGroup? _speech;

    /// <summary>
    /// Needs a current level whose Uid has an entry among the hinted swaps of the lesson book.
    /// </summary>
    protected CoordsPair Swap => LessonBook.HintedSwaps[PlayerManager.CurrentLevel!.Config.Uid];

    public override void Setup()
    {
        base.Setup();
        AddSubstep(EnableHint, abortWhen: IsNotLevelScreen);
        AddSubstep(ShowIntro, abortWhen: IsNotLevelScreen);
    }

    /// <summary>The matches whose tiles the hint shakes along.</summary>
    protected virtual MatchSet CreateMatches() => [];

    protected virtual void OnIntroShown()
    {
    }

    /// <summary>Runs after the first move, while the speech still shows.</summary>
    protected virtual IEnumerator? PlayOutro() => null;

    // The speech lies above modals and the menu, and would cover their buttons.
    protected override void OnFrame()
    {
        _menu ??= FindInScene<LevelExitMenuController>();
        _speech ??= SceneObject.Get<UiGroup>() ?? SceneObject.Add<UiGroup>();
        bool isCovered = IsBelowWindow(_menu);
        (_speech.Alpha, _speech.BlocksPointer) = (isCovered ? 0 : 1, !isCovered);
    }

    private IEnumerator EnableHint()
    {
        int moves = PlayerManager.CurrentLevel!.TurnsLimit;
        // Listening starts before the pause, so that a move made during those seconds is noticed
        // too.
        ListenForMove(moves);
        yield return Wait.Seconds(HintPauseSeconds);
        yield return WaitForTheBoardReady();

        var game = Helper.LevelContext!.Resolve<GameController>();
        // The move counter backs up the subscription: with a limit of 20 and 19 moves remaining,
        // the player has already moved and needs no hint.
        if (INTSubscriptionInvoked || game.RemainingMoves < moves)
        {
            EndEarly();
            yield break;
        }

        var hints = Helper.LevelContext.Resolve<HintSystem>();
        // The regular hints are off while the fixed one plays, and the cleanup below turns them on
        // again after stopping the animation.
        hints.SetHintsActiveAndEnabled(false);
        Routine animation = StartRoutine(AnimateHint(game, hints));
        Hold(() =>
        {
            animation.Stop();
            hints.SetHintsActiveAndEnabled(true);
            if (IsNotLevelScreen())
                hints.SetHintsActive(false);
        });
    }

    private IEnumerator AnimateHint(GameController game, HintSystem hints)
    {
        while (true)
        {
            // The pause stands at the head of the loop, so that the continue below also waits and
            // can't spin within one frame.
            yield return Wait.Seconds(HintPauseSeconds);
            if (INTSubscriptionInvoked || game.IsInputLocked || game.Grid is not { } grid)
                continue;

            // The cells are read from the grid anew in each round. Both coordinates of the swap
            // must exist on the board.
            var move = new PossibleMove(grid.GetCell(Swap.FirstCoords)!, grid.GetCell(Swap.SecondCoords)!, CreateMatches());
            hints.ShowPossibleMove(move, isHighlighted: true, HintMoveDistance, HintLoops);
        }
    }

    private IEnumerator ShowIntro()
    {
        ShowHeld(_intro1Screen);
        OnIntroShown();
        yield return Wait.Until(() => INTSubscriptionInvoked);
        yield return PlayOutro();
    }
}

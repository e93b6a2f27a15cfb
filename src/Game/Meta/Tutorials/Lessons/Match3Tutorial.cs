/*
 * Turns the entries of a lesson into substeps, after one that waits for the board if the lesson
 * starts with the level. Play shows an entry on the overlay, restricts which tiles may move, waits
 * for its completion condition and then cleans up. Changes to the game are paired with an undo
 * action given to Hold, which Release runs, so an entry has to release old holds before it sets up
 * its own. The flag _invoked links the booster handlers, the wait and the undo of the board's
 * lock. Substeps abort when the level screen is left, and the entries also when the game has
 * ended.
 */
using System.Collections;
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Hints;
using Tilewind.Meta.Tutorials.Base;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Tutorials.Lessons;

/// <summary>Plays the lesson of <see cref="LessonBook"/> that has the name of this object.</summary>
public sealed class Match3Tutorial : BaseStep
{
    /// <summary>The margin of a window, as a share of the cell's width.</summary>
    public const float BevelSize = 0.01f;

    /// <summary>
    /// The menu is off during a lesson, so a booster that can't be used must not hold the player longer than this.
    /// </summary>
    private const float LongestBoosterWaitSeconds = 60;

    [Authored]
    internal Match3TutorialSceneObjectProxy _match3TutorialSceneObjectProxy = null!;

    private LevelExitMenuController? _menu;
    /// <summary>
    /// Set by the booster handlers and cleared by WaitForCompletion. It also tells the undo in
    /// KeepBoardLocked to leave the board's lock alone.
    /// </summary>
    private bool _invoked;
    /// <summary>
    /// Written by IsOver, so only the three booster conditions can time out; a move or a tap is
    /// awaited without limit.
    /// </summary>
    private bool _hasTimedOut;

    public IReadOnlyList<SubStepSetup> SubSteps => Lesson.SubSteps;

    /// <summary>The substep that waits for the player; null while none does.</summary>
    public SubStepSetup? WaitingSubStep { get; private set; }

    /// <summary>True while the lesson makes way for a modal that could not wait, or for the level's menu.</summary>
    public bool IsCovered => IsBelowWindow(_menu);

    /// <summary>
    /// Looked up by the object's name at each access, so renaming the object changes or loses its
    /// lesson.
    /// </summary>
    private Lesson Lesson => LessonBook.Find(Name)!;

    private Match3TutorialSceneObjectProxy Proxy => _match3TutorialSceneObjectProxy;

    private IContext Level => Helper.LevelContext!;

    private GameController Game => Level.Resolve<GameController>();

    public override void Setup()
    {
        base.Setup();
        if (Lesson.StartCondition == StartCondition.LevelStart)
            AddSubstep(WaitForBoard, SubstepFlags.BlocksPopups, IsNotLevelScreen);

        // The screen is checked first, so that Game is resolved only while the level screen is
        // showing.
        foreach (SubStepSetup subStep in SubSteps)
            AddSubstep(() => Play(subStep), SubstepFlags.BlocksPopups, () => IsNotLevelScreen() || Game.GameEnded);
    }

    // The overlay lies above modals and the menu, and would block their buttons.
    protected override void OnFrame()
    {
        Proxy.SetCovered(IsCovered);
        _tapPanelCanvas.Enabled = !IsCovered;
    }

    private static void SetHighlights(IEnumerable<Match3Element> elements, bool enable)
    {
        foreach (Match3Element element in elements)
            TutorialMatch3ElementsHighlighter.EnableHighlightOfMatchElementsOfType(element, enable);
    }

    private IEnumerator WaitForBoard()
    {
        // Asked for before the wait, so that the helper locks the board on the reveal message
        // itself and not when this coroutine next resumes. The helper ignores the request if the
        // board is already ready.
        Helper.LockInputOnReveal(true);
        // Withdraws the request if the step ends before the reveal; otherwise the board would be
        // locked later with no lesson to unlock it.
        Hold(() => Helper.LockInputOnReveal(false));
        ShowOverlay();
        Proxy.EnableLockInput(true);
        yield return WaitForTheBoardReady();

        Hold(UnlockBoard);
        DisableMenuButton();

        // After a config update the lesson may start on a board that no longer has its tiles.
        if (Game.RemainingMoves < PlayerManager.CurrentLevel!.TurnsLimit)
            EndEarly();
    }

    /// <summary>
    /// Starts from an empty overlay, so call it before showing a bubble, hand, arrow or window:
    /// HideAll would remove them.
    /// </summary>
    private void ShowOverlay()
    {
        _menu = FindInScene<LevelExitMenuController>();
        Proxy.HideAll();
        ShowHeld(Proxy.SceneObject);
    }

    /// <summary>
    /// Runs as an undo action, possibly after the level has been left or has ended. The lock is
    /// then no longer the lesson's to change.
    /// </summary>
    private void UnlockBoard()
    {
        if (!IsNotLevelScreen() && !Game.GameEnded)
            Game.LockInput(false);
    }

    private IEnumerator Play(SubStepSetup subStep)
    {
        if (subStep.FollowsLineBreaker)
        {
            // The line breaker comes from the player's previous move, so its place is settled only
            // when that move has played out.
            yield return WaitForRest();
            // Takes the first line breaker found. If the move left none, this entry is skipped.
            if (Game.Grid!.Cells.Find(static cell => cell.Tile?.Speciality.IsLineBreaker() == true)?.Coords is not { } place)
                yield break;

            // Works on a copy, so the entry in LessonBook keeps its values. A line breaker at (3,
            // 5) gives a window of just that cell.
            subStep = subStep with
            {
                AllowedToMoveTiles = [place],
                TileCoords = place,
                HighlightingRects = [new SwapRect(place, place)],
            };
        }

        // Ends earlier holds, such as the ban on moves from WaitForRest. Any later, it would undo
        // what this entry sets up below.
        Release();
        ShowOverlay();
        Proxy.EnableScrim(true);
        SetHighlights(subStep.Highlights, enable: true);
        Hold(() => SetHighlights(subStep.Highlights, enable: false));
        Level.Resolve<IBoostButtonsController>().Refresh(enableButton: true);
        if (subStep.DisableMenu)
            DisableMenuButton();
        else
            EnableMenuButton();

        ShowSpeech(subStep);
        ShowOnBoard(subStep);
        ShowArrow(subStep);
        Restrict(subStep);
        if (subStep.SuperBoostValue > 0)
            EventDispatcher.Send<SuperBoostProgressSetterEvent, float>(subStep.SuperBoostValue);

        // Published after the display and the restrictions are in place, so whoever reads it finds
        // an entry that is ready for the player.
        WaitingSubStep = subStep;
        Hold(() => WaitingSubStep = null);
        yield return WaitForCompletion(subStep.CompleteCondition);

        Release();
        if (_hasTimedOut)
        {
            // The next page builds on what the player has not done.
            EndEarly();
            yield break;
        }

        if (subStep.CompleteCondition == CompleteCondition.Tap)
            yield return ExplainTappedTile(subStep);

        if (subStep.DelayTimeAfterCompletion <= 0)
            yield break;

        // Release has ended the display, so a bare overlay is shown again to keep input blocked
        // during the delay.
        ShowOverlay();
        Proxy.EnableLockInput(true);
        double end = FrameTime.Now + subStep.DelayTimeAfterCompletion;
        yield return KeepBoardLocked(() => FrameTime.Now >= end);
    }

    /// <summary>Waits until the last move has played, and takes no other meanwhile.</summary>
    private IEnumerator WaitForRest()
    {
        GameController game = Game;
        // An empty list means no restriction, so a cell outside the grid is added to forbid all
        // moves.
        game.AllowedToMoveTiles.Add(Coords.OutOfGrid);
        Hold(game.AllowedToMoveTiles.Clear);
        yield return Wait.While(() => game.IsInputLocked);
    }

    private void ShowSpeech(SubStepSetup subStep)
    {
        if (subStep.SpeechBubbleTextId is not { Length: > 0 } textId)
            return;

        // A named anchor takes precedence over the general one.
        if (subStep.SpeechBubbleAnchorId is { Length: > 0 } anchorId)
            Proxy.ShowSpeechBubbleWithCustomAnchor(anchorId, subStep.SpeechBubblePosition, textId);
        else
            Proxy.ShowSpeechBubble(subStep.SpeechBubbleAnchor, subStep.SpeechBubblePosition, textId);
    }

    private void ShowOnBoard(SubStepSetup subStep)
    {
        // The board is scaled to fit the screen, so its cells are measured as they are shown.
        Vector2 origin = PlaceOf(Vector2.Zero);
        Vector2 cellSize = PlaceOf(Vector2.One) - origin;
        foreach ((Coords bottomLeft, Coords topRight) in subStep.HighlightingRects)
        {
            // Whole coordinates mark the centres of cells. The window (1, 3) to (4, 4) has its
            // middle at (2.5, 3.5) and is 4 by 2 cells, as both corners count.
            Vector2 middle = (bottomLeft + topRight).ToEngineVector2() / 2;
            Vector2 cells = (topRight - bottomLeft).ToEngineVector2() + Vector2.One;
            // The margin depends on the cell's width in both directions: with cells of 100 by 100,
            // a window of 4 by 2 cells becomes 402 by 202.
            Proxy.AddMaskRect(origin + (cellSize * middle), (cellSize * cells) + new Vector2(2 * BevelSize * cellSize.X));
        }

        if (subStep.ShowHand)
            Proxy.ShowHand(PlaceOf(subStep.TileCoords.ToEngineVector2()), subStep.HandMovement);
    }

    /// <summary>
    /// Goes through world space into the overlay's own space, which takes in the scale of both.
    /// Fractions of a cell are allowed.
    /// </summary>
    private Vector2 PlaceOf(Vector2 cell) =>
        Proxy.Transform.ToLocal(new Vector3(Game.GridController.ToWorldPosition(cell), 0)).AsVector2();

    private void ShowArrow(SubStepSetup subStep)
    {
        if (!subStep.ShowArrow)
            return;

        Match3Element element = subStep.ArrowMatch3Element;
        Transform? target = element == Match3Element.None
            ? null
            : TutorialMatch3ElementsHighlighter.GetMatch3ElementsOfType(element).FirstOrDefault()?.Transform;
        // A missing element is logged but doesn't stop the lesson: the arrow is shown without a
        // target, as it is for None.
        if (element != Match3Element.None && target is null)
        {
            QzvDebug.LogError(
                LogCat.Tutorial, $"Couldn't find match3 element of type {element} for pointing arrow on tutorial step");
        }

        Proxy.ShowArrow(target, subStep.ArrowPosition, subStep.ArrowDirection);
    }

    private void Restrict(SubStepSetup subStep)
    {
        GameController game = Game;
        var hints = Level.Resolve<HintSystem>();
        hints.SetHintsActiveAndEnabled(!subStep.DisableHintSystem);
        game.AllowedToMoveTiles.AddRange(subStep.AllowedToMoveTiles);
        // Uses the captured game and hints, not the properties, so the undo reaches the same level
        // even if another has been opened since.
        Hold(() =>
        {
            game.AllowedToMoveTiles.Clear();
            hints.SetHintsActiveAndEnabled(true);
            // Has to follow the call that enables hints, since outside the level screen they must
            // end up inactive.
            if (IsNotLevelScreen())
                hints.SetHintsActive(false);
        });
    }

    /// <summary>
    /// Not an iterator itself: the flags are reset and the listeners added during the call, before
    /// the returned wait takes its first step.
    /// </summary>
    private IEnumerator WaitForCompletion(CompleteCondition condition)
    {
        _invoked = _hasTimedOut = false;
        double latest = FrameTime.Now + LongestBoosterWaitSeconds;
        switch (condition)
        {
            case CompleteCondition.Move:
                ListenForMove(Game.RemainingMoves);
                return Wait.Until(() => INTSubscriptionInvoked);
            case CompleteCondition.Tap:
                AwaitTaps();
                return KeepBoardLocked(() => IsTapped);
            case CompleteCondition.SuperBoostActivated:
                Listen<SuperBoostInvokedEvent>(OnBoosterMessage);
                return KeepBoardLocked(IsOver);
            case CompleteCondition.BoostEnabled:
                Listen<BoostEnabledEvent>(OnBoosterMessage);
                // The player has to press a booster button while the board is locked, so the
                // buttons are unlocked after each lock.
                return KeepBoardLocked(IsOver, () => Level.Resolve<IBoostButtonsController>().LockInput(false));
            case CompleteCondition.BoostDisabled:
                Listen<BoostDisabledEvent>(OnBoosterDisabled);
                // Doesn't lock the board, because the player must use the booster on a cell.
                return Wait.Until(IsOver);
            default:
                QzvDebug.LogError(LogCat.Tutorial, $"Unhandled complete condition: {condition}");
                // Ends at the first check, so an unknown condition can't hold up the player.
                return Wait.Until(static () => true);
        }

        bool IsOver()
        {
            // A booster message wins over the limit: if it has arrived by the time the 60 seconds
            // are up, the lesson goes on normally.
            _hasTimedOut = !_invoked && FrameTime.Now >= latest;
            return _invoked || _hasTimedOut;
        }
    }

    /// <summary>Answers a tap on a highlighted tile as the board would have done without the tap panel over it.</summary>
    /// <remarks>The lesson goes on when the explanation has closed, by itself or by another tap.</remarks>
    private IEnumerator ExplainTappedTile(SubStepSetup subStep)
    {
        Coords cell = Game.GridController.GetGridCoords(TapPosition);
        // A tap outside the windows, or a level without the help panel, gets no explanation and
        // the lesson simply continues.
        if (!IsTapped
            || !subStep.HighlightingRects.Any(window => window.Contains(cell))
            || FindInScene<TileMechanicHelpPanel>() is not { } help)
            yield break;

        help.Explain(cell);
        if (subStep.DisableMenu)
            DisableMenuButton();

        // Begins a new wait for a tap, since the one that opened the explanation must not close it
        // as well.
        AwaitTaps();
        yield return KeepBoardLocked(() => IsTapped || !help.IsShowing);
        if (help.IsShowing)
            help.HidePanel();

        // Hiding may take a while, so the board stays locked until the panel has really gone.
        yield return KeepBoardLocked(() => !help.IsShowing);
        Release();
    }

    /// <summary>
    /// Unlocks nothing, unlike OnBoosterMessage, because the wait for this message takes no lock.
    /// </summary>
    private void OnBoosterDisabled(BoostDisabledEvent message) => _invoked = true;

    private void OnBoosterMessage(Message message)
    {
        // Has to unlock here, because the undo in KeepBoardLocked does nothing once _invoked is
        // set. A lock taken after this point is therefore kept.
        Game.LockInput(false);
        _invoked = true;
    }

    /// <summary>Locks the board again whenever something unlocks it. A lock that a booster has taken meanwhile stays.</summary>
    private IEnumerator KeepBoardLocked(Func<bool> isOver, Action? onLocked = null)
    {
        Hold(() =>
        {
            if (!_invoked)
                UnlockBoard();
        });
        // The condition is checked before locking, so a wait that is already over takes no lock.
        // Afterwards the board stays locked until the hold is released.
        while (!isOver())
        {
            if (!Game.IsInputLocked)
            {
                Game.LockInput(true);
                // Runs only after a lock taken here, not for one that was already in place.
                onLocked?.Invoke();
            }

            yield return null;
        }
    }
}

using System.Numerics;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Ending;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Bots;

/// <summary>Leads from wherever the game is to a free map, with touches that a player could make.</summary>
/// <remarks>
/// It follows tutorials, finishes an open level and closes modals. Where the usual buttons do not help, it tries
/// the others, so only a screen that nothing leaves makes it fail.
/// </remarks>
internal sealed class Wayfinder(Journey journey, Random random, BotHand hand)
{
    private const double PatienceSeconds = 240;
    private const double ReadingSeconds = 0.4;
    private const double CalmSeconds = 1.5;

    /// <summary>After this many touches on one modal or screen, every other touch is a guess.</summary>
    private const int TouchesBeforeGuessing = 12;

    private static readonly string[] s_playButtons = ["LevelButton", "RoundButton", "EndOfContentButton"];

    private ScreenType _goalMaps = ScreenType.EpisodeScreen;
    private object? _touched;
    private int _touchCount;
    private double _deadline;

    /// <summary>How many more touches accept or explore what a modal offers, before modals are just closed.</summary>
    public int Curiosity { get; set; }

    /// <summary>True plays a level move by move, as a <see cref="Beginner"/>. False ends it with one move.</summary>
    public bool PlaysLevelsOut { get; set; }

    /// <summary>The outcome of a level that is ended with one move.</summary>
    public bool WinsLevels { get; set; } = true;

    /// <summary>False cancels every purchase for money.</summary>
    public bool Pays { get; set; }

    private static ModalsManager? Modals => Sight.Find<ModalsManager>();

    private bool IsTimeToGuess => _touchCount > TouchesBeforeGuessing && random.Next(2) == 0;

    private bool IsMapFree =>
        journey.IsOn(_goalMaps)
        && journey.Game.IsFlowOver
        && Modals?.IsShowingAModal(includingQueue: true) == false
        && journey.CanTap("MenuButton")
        && s_playButtons.Any(journey.CanTap);

    /// <summary>Returns the map's button that leads to the next level, or null if it is covered.</summary>
    public static Component? FindPlayButton() => s_playButtons.Select(BotHand.FindTarget).OfType<Component>().FirstOrDefault();

    /// <param name="maps">The maps that count as reached; the main map unless given.</param>
    /// <exception cref="JourneyException">No such map was reached in time.</exception>
    public void ReachMap(ScreenType maps = ScreenType.EpisodeScreen)
    {
        _goalMaps = maps;
        double calmSince = FrameTime.UnscaledNow;
        Advance("the map is free", () =>
        {
            if (!IsMapFree)
                calmSince = FrameTime.UnscaledNow;

            return FrameTime.UnscaledNow - calmSince >= CalmSeconds;
        });
    }

    /// <summary>Goes towards the map until the condition holds.</summary>
    /// <exception cref="JourneyException">It did not hold in time.</exception>
    public void Advance(string goal, Func<bool> isReached)
    {
        _touched = null;
        _deadline = FrameTime.UnscaledNow + PatienceSeconds;
        for (journey.Run(ReadingSeconds); !isReached(); journey.Run(ReadingSeconds))
        {
            if (FrameTime.UnscaledNow > _deadline)
                throw journey.Fail($"Found no way until {goal}, past {_touched?.GetType().Name}");

            if (journey.IsOn(ScreenType.Map | ScreenType.Levels) && !IsMapFree)
                Act();
        }
    }

    private static bool IsKind(Component target, ButtonKind kind) => target is LookButton button && button.Kind == kind;

    private static bool IsExit(Component target) =>
        target.Name.Contains("Close", StringComparison.Ordinal) || target.Name is "ExitButton" or "CancelButton" or "BackButton";

    private void Act()
    {
        object current = (object?)Modals?.CurrentActiveModal ?? journey.Game.Screens.GetCurrentController()!;
        _touchCount = current == _touched ? _touchCount + 1 : 0;
        _touched = current;
        if (TutorialGuide.FindTouch() is var (from, to))
            FollowTutorial(from, to);
        else if (journey.CanTap("StoreSheet/BuyButton"))
            AnswerPaymentSheet();
        else if (Modals?.CurrentActiveModal is not null)
            AnswerModal(BotHand.FindTargets());
        else if (journey.IsOn(ScreenType.Levels))
            PlayLevel();
        else
            AnswerMap(BotHand.FindTargets());
    }

    private void FollowTutorial(Vector2 from, Vector2 to)
    {
        // A step that takes a tap anywhere may highlight a part that keeps the tap for itself.
        if (from == to && IsTimeToGuess)
            hand.TapAt(hand.PickPlace());
        else
            hand.Drag(from, to);
    }

    private void AnswerPaymentSheet()
    {
        hand.Tap(BotHand.FindTargets().Find(target => Pays ? target.Name == "BuyButton" : IsExit(target)));
        Pays = false;
    }

    private void AnswerModal(List<Component> targets)
    {
        bool isInLevel = journey.IsOn(ScreenType.Levels);
        Component? primary = hand.Pick(targets.FindAll(static target => IsKind(target, ButtonKind.Primary)));
        bool offersLevel = journey.Modals.IsShowingModal(ModalsType.LevelStart);
        if (Curiosity > 0 && targets.Count > 0 && !offersLevel)
        {
            Curiosity--;
            if ((primary ?? PickHarmless(targets.FindAll(static target => !IsExit(target)))) is UiButton button)
                hand.Press(button);
            else
                hand.Tap(target: null);
        }
        else if (IsTimeToGuess)
        {
            Guess(targets);
        }
        else
        {
            Component? giveUp = isInLevel ? targets.Find(static target => IsKind(target, ButtonKind.Danger)) : null;
            bool isWon = Sight.Find<GameController>()?.HasWon == true;
            hand.Tap((isWon ? primary : giveUp) ?? targets.FindLast(IsExit) ?? primary);
        }
    }

    private void PlayLevel()
    {
        if (TutorialGuide.HoldsInput)
            return;

        if (Sight.Find<LevelExitMenuController>()?.IsOpen == true)
            hand.Tap(BotHand.FindTargets().Find(IsExit));
        else if (PlaysLevelsOut)
            PlayMove();
        else if (IsTimeToGuess)
            Guess(BotHand.FindTargets());
        else if (BotHand.CanMove)
            hand.MakeLastMove(WinsLevels);
    }

    /// <summary>Each move that the board takes renews the patience.</summary>
    private void PlayMove()
    {
        if (!BotHand.CanMove)
            return;

        GameController board = Sight.Find<GameController>()!;
        int movesBefore = board.RemainingMoves;
        hand.MakeBeginnersMove();
        journey.Run(ReadingSeconds);
        if (board.RemainingMoves < movesBefore)
            _deadline = FrameTime.UnscaledNow + PatienceSeconds;
    }

    private void AnswerMap(List<Component> targets)
    {
        if (TutorialGuide.Step is not null)
            hand.Tap(PickHarmless(targets));
        else if ((targets.Find(static target => target.Name == "NextEpisodeButton") ?? targets.Find(IsExit)) is { } button)
            hand.Tap(button);
        else if (!journey.IsOn(_goalMaps) && !IsTimeToGuess)
            hand.Tap(BotHand.FindTarget("BackTab") ?? BotHand.FindTarget("HomeTab"));
        else if (journey.Game.IsFlowOver && IsTimeToGuess)
            Guess(targets);
    }

    private void Guess(List<Component> targets)
    {
        if (random.Next(4) == 0)
            hand.Press(Key.Escape);
        else
            hand.Tap(PickHarmless(targets));
    }

    private Component? PickHarmless(List<Component> targets) =>
        hand.Pick(targets.FindAll(static target => !IsKind(target, ButtonKind.Danger) && target.Name != "MenuButton"));
}

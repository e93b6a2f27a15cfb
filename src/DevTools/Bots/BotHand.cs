using System.Numerics;
using Engine.Testing;
using Tilewind.DevTools.Journeys;
using Tilewind.Levels;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Match3.Simulation.Matching;
using Tilewind.Meta.Leaderboards.Views;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Social.Browsing;
using Tilewind.Meta.Social.Info;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Bots;

/// <summary>Touches the screen for a bot, and notes each touch for the reports.</summary>
internal sealed class BotHand(Journey journey, Random random, BotFindings findings)
{
    private const int NamedObjects = 3;

    /// <summary>True while a board takes a move.</summary>
    public static bool CanMove =>
        Sight.Find<GameController>() is { IsInputLocked: false, GameEnded: false }
        && Sight.Find<ScreensManager>()?.IsTransitionInProgress == false;

    /// <summary>Names a target by its object and the nearest ones above it.</summary>
    public static string NameOf(Component target) =>
        string.Join('/', Sight.PathOf(target.Transform).Split('/').TakeLast(NamedObjects));

    /// <summary>Returns all controls that respond to a tap now.</summary>
    public static List<Component> FindTargets() =>
    [
        .. Sight.Controls(),
        .. Sight.FindAll<IClicked>().OfType<Component>()
            .Where(static part => part is not UiControl && part.Transform is UiRect rect && Sight.CanBeTapped(rect)),
    ];

    /// <summary>Returns the control that responds to a tap in the named object, or null.</summary>
    public static Component? FindTarget(string name)
    {
        List<UiRect> things = [.. Sight.Named(name)];
        return FindTargets().Find(target => things.Exists(target.Transform.IsWithin));
    }

    public Vector2 PickPlace() => GameScreen.Size * new Vector2(random.NextSingle(), random.NextSingle());

    public T? Pick<T>(IReadOnlyList<T> choices)
        where T : class =>
        choices.Count == 0 ? null : choices[random.Next(choices.Count)];

    /// <summary>Taps the target, or an empty place near the bottom if it is null.</summary>
    public void Tap(Component? target, int times = 1)
    {
        if (target is null)
        {
            TapAt(new Vector2(GameScreen.Size.X / 2, GameScreen.Size.Y / 8), times);
            return;
        }

        Note(times == 1 ? NameOf(target) : $"{NameOf(target)} x{times}");
        journey.TapAt(TestStage.MiddleOf(target.Transform), times);
    }

    /// <summary>Presses a button that promises something, and reports it if nothing happens within a second.</summary>
    public void Press(Component button)
    {
        const double secondsToAnswer = 1;
        string name = NameOf(button);
        string before = DescribeScreen();
        Tap(button);
        journey.Run(secondsToAnswer);
        if (DescribeScreen() != before || !button.IsAlive() || !button.SceneObject.ActiveInHierarchy || IsIdle(button))
            return;

        // The modal may have been on its way in, and ignored the first tap.
        if (FindTargets().Contains(button))
            Tap(button);

        journey.Run(secondsToAnswer);
        if (DescribeScreen() == before)
            findings.Report($"Nothing happens after a tap on {name}");
    }

    public void TapAt(Vector2 place, int times = 1)
    {
        Note($"tap {place:0}");
        journey.TapAt(place, times);
    }

    public void Hold(Vector2 place, double seconds, Action? meanwhile = null)
    {
        Note($"hold {place:0} for {seconds:0.0} s");
        journey.Hold(place, seconds, meanwhile);
    }

    /// <summary>Puts a finger down on one place, keeps it there, and only then drags it to another.</summary>
    public void HoldAndDrag(Vector2 from, Vector2 to, double seconds)
    {
        Note($"hold {from:0} for {seconds:0.0} s, drag to {to:0}");
        journey.Stage.Send(InputEvent.Press(from));
        journey.Run(seconds);
        journey.Stage.Send(InputEvent.Move(to));
        journey.Stage.Step();
        journey.Stage.Send(InputEvent.Release(to));
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Note($"drag {from:0} {to:0}");
        journey.Stage.Drag(from, to);
    }

    public void Scroll(Vector2 place, int notches)
    {
        Note($"scroll {notches}");
        journey.Stage.Send(InputEvent.Roll(place, new Vector2(0, notches)));
    }

    public void Type(string text)
    {
        Note("type");
        journey.Stage.Type(text);
    }

    public void Press(Key key)
    {
        Note($"key {key}");
        journey.Press(key);
    }

    /// <summary>Leaves the running game alone for that long, without running its frames.</summary>
    public void Wait(TimeSpan time)
    {
        Note($"wait {time}");
        journey.MoveClock(time);
    }

    /// <summary>Minimises the window for that long.</summary>
    public void Minimise(TimeSpan time)
    {
        Note($"minimise for {time}");
        journey.Minimise(time);
    }

    public void Swap()
    {
        Note("swap");
        journey.Swap();
    }

    /// <summary>Makes the move that a <see cref="Beginner"/> would. Call it only while <see cref="CanMove"/> holds.</summary>
    public void MakeBeginnersMove()
    {
        GameController board = Sight.Find<GameController>()!;
        PossibleMove move = Beginner.PickMove(board.Grid!, board.GoalsSystem, random);
        Note($"move {move.FirstCell.Coords} {move.SecondCell.Coords} in {board.Level!.LevelUid}");
        journey.Stage.Drag(PlayerBot.OnScreen(board, move.FirstCell.Coords), PlayerBot.OnScreen(board, move.SecondCell.Coords));
    }

    /// <summary>Ends the open level with one real move.</summary>
    public void MakeLastMove(bool wins)
    {
        LevelController level = JourneyLevels.FindController(journey);
        if (wins)
            level.Forcing.CollectGoals();

        level.Forcing.SetOneMove();
        journey.Stage.Step(2);
        if (CanMove)
            Swap();
    }

    /// <summary>
    /// Whether the button is grey, a tab that is open already or waits for the player's climb in the ranks, a member of the team,
    /// whom only a leader can manage, or on a card of a treasure that is locked or waits for the last prize to land. It is also idle
    /// while a text floats, the form for a team refuses its name, or the search waits for one, because a second tap then gives the
    /// same answer again.
    /// </summary>
    private static bool IsIdle(Component button) =>
        button is UiButton { Face: UiImage { Style: DrawStyle.Grey } }
        || button.SceneObject.Get<TabButton>()?._selectedHolder.ActiveSelf == true
        || button.SceneObject.GetInParents<LeaderboardViewPresenter>()?.IsInputLocked == true
        || button.SceneObject.Get<TeamMemberView>() is not null
        || Sight.Find<DynamicFloatingTextEffect>() is not null
        || (button.Name == "Found" && Sight.Named("CreatePage/NameLimit").Any())
        || (button.Name == "Find" && UiFocus.Current is UiInputField { Text: "" })
        || (button.SceneObject.GetInParents<EndlessTreasureItem>() is { } card
            && (card._lock.Alpha > 0 || Sight.Find<UIWalletManager>()?.IsVisualizing == true));

    /// <summary>Puts everything that a tap may change into a text: what is open, and what can be read and touched.</summary>
    private static string DescribeScreen()
    {
        ScreensManager? screens = Sight.Find<ScreensManager>();
        IEnumerable<string> labels = Sight.Labels().Where(static label => !Sight.IsFadedOut(label)).Select(static label => label.Text);
        return $"""
            {screens?.GetCurrentScreenType()} {screens?.IsTransitionInProgress} {UiPointer.Enabled} {UiFocus.Current is null}
            {Sight.Find<ModalsManager>()?.CurrentActiveModal?.GetType().Name} {Sight.Find<ModalsManager>()?.LogQueue()}
            {string.Join('|', labels.Where(static text => !MapLook.IsTime(text)))}
            {string.Join('|', Sight.Controls().Select(static control => control.Name))}
            """;
    }

    private void Note(string action)
    {
        string? modal = Sight.Find<ModalsManager>()?.CurrentActiveModal?.GetType().Name;
        findings.Note(modal is null ? action : $"[{modal}] {action}");
    }
}

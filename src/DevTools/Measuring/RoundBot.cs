using System.Numerics;
using Engine.Testing;
using Tilewind.DevTools.Bots;
using Tilewind.DevTools.Journeys;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Social.Chatting;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.DevTools.Measuring;

/// <summary>Plays the measured round in real time: three levels, the map, the store, a team chat and an event.</summary>
/// <remarks>It looks at the screen only after a frame is drawn, so its own work does not count as the game's.</remarks>
internal sealed class RoundBot : Component
{
    private const int RoundLevels = 3;
    private const int ScrolledNotches = 20;
    private const double ReadingSeconds = 1;
    private const double PatienceSeconds = 90;

    /// <summary>The map counts as free when nothing has opened on it for this many looks.</summary>
    private const int CalmLooks = 2;

    /// <summary>On every day of the week, one of these two events has its widget on the map.</summary>
    private static readonly string[] s_eventButtons = ["CollectionButton", "SweepstakesButton"];

    /// <summary>After the last level, play goes on in rounds on a side map.</summary>
    private static readonly string[] s_playButtons = ["LevelButton", "RoundButton", "EndOfContentButton"];

    private PlayerBot _player = null!;

    /// <summary>What the bot has touched last.</summary>
    public string Doing { get; private set; } = "start";

    private static bool IsModalOpen => Sight.Find<ModalsManager>()!.IsShowingAModal(includingQueue: true);

    private static bool IsMapFree =>
        Sight.Find<ScreensManager>() is { IsTransitionInProgress: false } screens
        && screens.GetCurrentController() is IFlowScreenController { IsFlowInProgress: false }
        && !IsModalOpen
        && FindTappable("MenuButton") is not null;

    /// <summary>Plays one round. It needs a player for whom teams and both events are unlocked.</summary>
    /// <exception cref="JourneyException">Something that the round needs did not show.</exception>
    public async Task PlayAsync()
    {
        for (int i = 0; i < RoundLevels; i++)
        {
            await ReachMapAsync();
            await TapAsync(s_playButtons);
            await _player.PlayAsync(levelCount: 1);
        }

        await LeaveSideMapAsync();
        await VisitAsync(BrowseStoreAsync);
        await VisitAsync(ChatAsync);
        await VisitAsync(() => TapAsync(s_eventButtons));
        await ReachMapAsync();
    }

    protected override void OnCreated() => _player = SceneObject.Add<PlayerBot>();

    private static UiRect? FindTappable(params string[] names) =>
        names.SelectMany(Sight.Named).FirstOrDefault(Sight.CanBeTapped);

    /// <summary>Where to tap to get past what lies on top: its close button, its green one, or an empty place.</summary>
    private static Vector2 FindWayOut()
    {
        List<UiControl> controls = [.. Sight.Controls()];
        UiControl? button = controls.Find(static control => control.Name.Contains("Close", StringComparison.Ordinal))
            ?? controls.Find(static control => control is LookButton { Kind: ButtonKind.Primary })
            ?? controls.Find(static control => control.Name == "HomeTab");
        return button is null ? GameScreen.Size * new Vector2(0.5f, 0.125f) : TestStage.MiddleOf(button.Transform);
    }

    private async Task VisitAsync(Func<Task> visit)
    {
        await ReachMapAsync();
        await visit();
        await ReadAsync();
    }

    private async Task LeaveSideMapAsync()
    {
        await ReachMapAsync();
        if (Sight.Find<ScreensManager>()!.GetCurrentScreenType() == ScreenType.SideMapScreen)
            await TapAsync("BackTab");
    }

    private async Task BrowseStoreAsync()
    {
        await TapAsync("CoinsButton");
        Vector2 list = await FindAsync("StoreModal/List");
        for (int i = 0; i < ScrolledNotches; i++)
        {
            InputQueue.Push(InputEvent.Roll(list, new Vector2(0, -1)));
            await Frames.Skip(3, LifeToken);
        }
    }

    private async Task ChatAsync()
    {
        await TapAsync("TeamTab");
        await FindAsync("JoinTab", "Chat/Write");
        if (Sight.Find<TeamChatView>() is null)
        {
            await TapAsync("JoinTab");
            await TapAsync("Compass Roses");
            await TapAsync("TeamInfoView/Join");
        }

        await TapAsync("Chat/Write");
        InputQueue.Push(InputEvent.Type("Good morning, crew!"));
        await ReadAsync();
        InputQueue.Push(InputEvent.KeyDown(Key.Enter));
        InputQueue.Push(InputEvent.KeyUp(Key.Enter));
        await ReadAsync();
    }

    private async Task ReachMapAsync()
    {
        Doing = "map";
        double deadline = FrameTime.UnscaledNow + PatienceSeconds;
        for (int calmLooks = 0; calmLooks < CalmLooks; calmLooks = IsMapFree ? calmLooks + 1 : 0)
        {
            if (FrameTime.UnscaledNow > deadline)
                throw new JourneyException("The round found no way back to the map");

            if (IsModalOpen)
                await _player.TapAsync(FindWayOut());

            await ReadAsync();
        }
    }

    private async Task TapAsync(params string[] names)
    {
        Vector2 place = await FindAsync(names);
        Doing = string.Join(" or ", names);
        await _player.TapAsync(place);
    }

    /// <summary>Waits until one of the things can be tapped, and returns its middle.</summary>
    private async Task<Vector2> FindAsync(params string[] names)
    {
        for (double deadline = FrameTime.UnscaledNow + PatienceSeconds; FrameTime.UnscaledNow < deadline;)
        {
            await ReadAsync();
            if (FindTappable(names) is { } thing)
                return TestStage.MiddleOf(thing);
        }

        throw new JourneyException($"The round waited in vain for {string.Join(" or ", names)}");
    }

    private async Task ReadAsync()
    {
        await Frames.Delay(ReadingSeconds, LifeToken, unscaled: true);
        await PlayerBot.AfterDrawingAsync();
    }
}

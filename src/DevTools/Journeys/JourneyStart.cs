using Engine.Testing;
using Tilewind.Core;
using Tilewind.Core.Serialization;
using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.LocalServer.Failures;
using Tilewind.Player.Saving;

namespace Tilewind.DevTools.Journeys;

/// <summary>The player and the date with which a <see cref="Journey"/> begins.</summary>
internal sealed record JourneyStart
{
    /// <summary>How many levels of the main map are won already.</summary>
    public int LevelsWon { get; init; }

    /// <summary>Null for those of a new player.</summary>
    public int? Coins { get; init; }

    /// <summary>Null for those of a new player.</summary>
    public int? Lives { get; init; }

    public int Stars { get; init; }

    /// <summary>True begins on the map even before level 1 is won; the real game goes straight into that level.</summary>
    public bool BeginsOnMap { get; init; }

    /// <summary>False lets the intro of the win streak open by itself on the map, as soon as the streak is unlocked.</summary>
    public bool HasSeenStreakIntro { get; init; } = true;

    /// <summary>False lets the intro of the trivia challenges open by itself on the map, as soon as they are unlocked.</summary>
    public bool HasSeenChallengeIntro { get; init; } = true;

    /// <summary>False leaves a saved player without daily questions, which journeys about other things want.</summary>
    public bool HasDailyTrivia { get; init; }

    /// <summary>False switches tutorials and level dialogs off, which journeys about other things want.</summary>
    public bool PlaysTutorials { get; init; }

    /// <summary>True lets offers, surveys and announcements open by themselves. Their buttons and banners always show.</summary>
    public bool ShowsPromotions { get; init; }

    /// <summary>False lets nothing open by itself on the map.</summary>
    public bool ShowsPopups { get; init; } = true;

    /// <summary>Null for the zone of the machine.</summary>
    public TimeZoneInfo? Zone { get; init; }

    public DateTimeOffset Date { get; init; } = TestStage.FirstDate;

    /// <summary>True starts the game as "--debug" does.</summary>
    public bool HasDebugTools { get; init; }

    /// <summary>The same seed gives the same journey.</summary>
    public int Seed { get; init; } = 1;

    /// <summary>Lets failures of the servers' stand-in be ordered before the first start.</summary>
    public Faults Faults { get; init; } = new();

    /// <summary>Receives each logged error that is not allowed, which then does not fail the journey.</summary>
    public Action<string>? ReportError { get; init; }

    public IJourneyWatcher? Watcher { get; init; }

    /// <summary>The content of the data folder by relative path, in place of a new save; null for none.</summary>
    public IReadOnlyDictionary<string, byte[]>? Files { get; init; }

    /// <summary>Changes the saved game before it is written.</summary>
    public Action<PBPlayer>? Save { get; init; }

    /// <summary>Runs before the first start, when the data folder and the preferences can be written.</summary>
    public Action? Prepare { get; init; }

    /// <summary>A new player always has the daily question.</summary>
    public bool SilencesDailyTrivia => !HasDailyTrivia && !IsNewPlayer;

    private bool IsNewPlayer => this is { LevelsWon: 0, Coins: null, Lives: null, Stars: 0, Save: null };

    /// <summary>Fills the empty data folder. A new player has no saved game.</summary>
    public void Install()
    {
        if (!IsNewPlayer)
            LocalGameSave.TryStoreSync(new ProtobufSerializer().SerializeToBytes<PBPlayer, GameSerializer>(MakePlayer())!);

        Prepare?.Invoke();
    }

    private PBPlayer MakePlayer()
    {
        PBPlayer player = LocalGameSave.GetInitialPbPlayer();
        player.InstallDate = Util.UnixUtcTimestamp();
        player.LevelStates = [.. Enumerable.Range(0, LevelsWon).Select(static _ => new LevelState { Stage = 1 })];
        player.Inventory!.PlayerItems = new Dictionary<string, int> { ["star"] = Stars };
        player.SdbState = new SdbState { IntroductionAlreadyShown = HasSeenStreakIntro };
        player.ChallengeTriviaState = new ChallengeTriviaState { IntroductionAlreadyShown = HasSeenChallengeIntro };
        SetBalance(player, "regular", Coins);
        SetBalance(player, "life", Lives);
        Save?.Invoke(player);
        return player;
    }

    private static void SetBalance(PBPlayer player, string currency, int? amount)
    {
        if (amount is { } earned)
            player.Wallet!.WalletCurrency![currency] = new PBWalletCurrency { Earned = earned };
    }
}

/*
 * Checks how a loaded player completes and updates the save record it is built on: defaults for
 * old records, purchase totals, old coin amounts, streaks and visited markers. The player works on
 * the record it is given, so the tests read results from the player or straight from the PBPlayer
 * and its parts. xUnit makes a new instance of the class per test, which gives every test its own
 * stage.
 */
using Engine.Testing;
using Tilewind.App.Platform;
using Tilewind.Formats.Messages.Save;
using Tilewind.Player;
using Loaded = Tilewind.Player.Player;

namespace Tilewind.Tests.Player;

public sealed class PlayerTests : IDisposable
{
    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void An_old_record_is_completed_once()
    {
        var record = new PBPlayer
        {
            CurrentVersion = "0.0.1",
            ChallengeTriviaState = new ChallengeTriviaState { CurrentWinCount = 4, LastShownScore = 2 },
            CollectionCards = new Dictionary<string, List<PBCollectionCard>?> { ["rome"] = null },
        };
        var player = new Loaded(record);
        Assert.Equal((PlatformUtil.GetAppVersion(), "0.0.1"), (player.CurrentVersion, player.PreviousVersion));
        // The old state holds 4 wins but a last shown score of 2; after the move both must read 4,
        // so the score follows the wins.
        Assert.Equal(
            (4, 4, true), (player.SdbStateProxy.CurrentWinCount, player.SdbStateProxy.LastShownScore, player.SdbMigrated));
        Assert.Equal("airport", player.CurrentEpisodeScene);
        // SocialData was not set in the record, so the constructor has to create it there, with
        // these starting ranks.
        Assert.Equal((0, -1), (record.SocialData!.LastSeenRankWorld, record.SocialData.LastSeenRankFriends));
        Assert.Equal(0, player.CollectionCardsCount());

        // A second load must find nothing left to do, so it reports no migration and leaves the
        // encoded bytes as they were.
        byte[] completed = new GameSerializer().Encode(record);
        Assert.False(new Loaded(record).SdbMigrated);
        Assert.Equal(completed, new GameSerializer().Encode(record));
    }

    [Fact]
    public void Purchases_add_up()
    {
        var player = new Loaded(new PBPlayer());
        Assert.False(player.IsPayer);
        player.AddIAPRecord("pack_small", 50, 1);
        player.AddIAPRecord("pack_large", 50, 2);
        Assert.True(player.IsWhale && !player.IsSuperWhale && player.HasPurchasedAnyOf("pack"));
        // Both purchases carry 50, and on a tie the first one stays the largest.
        Assert.Equal("pack_small", player.MaxIAPBought);
    }

    [Fact]
    public void The_coins_of_an_old_save_grow_once()
    {
        var coins = new PBWalletCurrency { Earned = 5, Spent = 2, Bought = 1 };
        var wallet = new PBWallet { WalletCurrency = new Dictionary<string, PBWalletCurrency?> { ["regular"] = coins } };
        var player = new Loaded(new PBPlayer { Wallet = wallet });
        player.UpdateEconomy();
        player.UpdateEconomy();
        // Earned and spent coins grow tenfold while bought ones stay. A second growth would show
        // here as 500 and 200.
        Assert.Equal((50, 20, 1), (coins.Earned, coins.Spent, coins.Bought));
    }

    [Fact]
    public void Streaks_markers_and_wild_cards_are_counted()
    {
        var player = new Loaded(new PBPlayer { WildCardTokenAmount = 450 });
        // 450 tokens make 2 cards of 200 each, with 50 left over.
        Assert.Equal((2, 50), (player.WildCardsCount(), player.WildCardTokensCount()));
        player.IncCurrentWinStreak();
        player.ResetWinStreak();
        player.IncLossStreak();
        player.TryIncrementFirstTryWinsCount();
        // The reset clears the running streak but keeps the longest, and after the loss no
        // first-try win may be counted.
        Assert.Equal((0, 1, 0), (player.WinStreak, player.LongestWinStreak, player.FirstTryWinsCount));

        int visits = 0;
        player.ModalVisited += _ => visits++;
        player.MarkAsVisited("shop");
        player.MarkAsVisited("shop");
        Assert.Equal(1, visits);
    }
}

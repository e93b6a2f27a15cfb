using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.GameEvents;
using Tilewind.Player;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Leaderboards.Filters;

/// <summary>The base of the filters before and after a level. It holds their size and finds the player's row.</summary>
public abstract class LeaderboardResultFilterBase(IContext context) : ILeaderboardResultFilter
{
    private const string PlayerNameLoc = "YOU_STANDART";

    private readonly ILocalizationManager _localizationManager = context.Resolve<ILocalizationManager>();
    private readonly string _currentPlayerUid = context.Resolve<IAccountManager>().Profile.Uid;

    /// <summary>The most rows that are shown beside the player's.</summary>
    public int FilteredCount => 10;

    public abstract void Setup(List<LeaderboardItem> leaderboard, IReadOnlySet<string> friends);

    public abstract List<LeaderboardItem> GetLeaderboardItems(int ownScore);

    /// <summary>Removes the player's row and returns it, named "You". Without one, logs an error and returns null.</summary>
    protected LeaderboardItem? TakePlayer(List<LeaderboardItem> rows)
    {
        if (rows.Find(row => row.Uid == _currentPlayerUid) is not { } player)
        {
            QzvDebug.LogError(LogCat.Match3, "Local player index was not found");
            return null;
        }

        player.Name = _localizationManager.getLocalizedText(PlayerNameLoc);
        rows.Remove(player);
        return player;
    }
}

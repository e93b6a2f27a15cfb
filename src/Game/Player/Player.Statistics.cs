/*
 * Keeps win, loss, session and ad counters in the record's Stats, and derives card counts from the
 * collection data. Increments of a win streak also raise the matching longest streak, while resets
 * leave the longest one alone.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Collection;

namespace Tilewind.Player;

// Counters over the life of the player.
public partial class Player
{
    public int ButlerStreak
    {
        get => Stats.ButlerStreak;
        set => Stats.ButlerStreak = value;
    }

    public int ButlerWinStreak
    {
        get => Stats.ButlerWinStreak;
        // Unlike IncrementCurrentButlerWinStreak, this leaves ButlerLongestWinStreak unchanged.
        set => Stats.ButlerWinStreak = value;
    }

    public int ButlerLongestWinStreak => Stats.ButlerLongestWinStreak;

    public int LossStreak => Stats.GlobalLossStreak;

    public int WinStreak => Stats.CurrentWinStreak;

    public int LongestWinStreak => Stats.LongestWinStreak;

    public int FirstTryWinsCount => Stats.FirstTryWinsCount;

    private PBStats Stats => PlayerDO.Stats!;

    public int GetNumberOfSessions() => Stats.SessionsNumber;

    public void AddWatchedAd() => Stats.AdsWatched++;

    public int GetAdsWatched() => Stats.AdsWatched;

    /// <summary>
    /// Reads the loss streak, so on a win it must run before ResetLossStreak; afterwards any win
    /// would count as a first try.
    /// </summary>
    public void TryIncrementFirstTryWinsCount()
    {
        if (Stats.GlobalLossStreak == 0)
            Stats.FirstTryWinsCount++;
    }

    public void ResetLossStreak() => Stats.GlobalLossStreak = 0;

    public void IncLossStreak() => Stats.GlobalLossStreak++;

    public void ResetWinStreak() => Stats.CurrentWinStreak = 0;

    public void IncCurrentWinStreak()
    {
        Stats.CurrentWinStreak++;
        Stats.LongestWinStreak = Math.Max(Stats.LongestWinStreak, Stats.CurrentWinStreak);
    }

    public void ResetButlerWinStreak() => Stats.ButlerWinStreak = 0;

    /// <summary>
    /// Continues from the caller's cached streak, not the stored one: with 4 cached and 0 stored,
    /// the streak becomes 5, and a longest of 3 becomes 5 too.
    /// </summary>
    public void IncrementCurrentButlerWinStreak(int cachedWinStreak)
    {
        Stats.ButlerWinStreak = cachedWinStreak + 1;
        Stats.ButlerLongestWinStreak = Math.Max(Stats.ButlerLongestWinStreak, Stats.ButlerWinStreak);
    }

    public int CollectionCardsCount() => PlayerDO.CollectionCards?.Values.Sum(static cards => cards?.Count ?? 0) ?? 0;

    /// <summary>
    /// Whole cards only, by integer division; the zero check avoids dividing by zero. With 10
    /// tokens per card, 37 tokens give 3 cards and 7 left over.
    /// </summary>
    public int WildCardsCount() =>
        CollectionManager.TokensPerWildCard == 0 ? 0 : WildCardTokenAmount / CollectionManager.TokensPerWildCard;

    public int WildCardTokensCount() => WildCardTokenAmount - (WildCardsCount() * CollectionManager.TokensPerWildCard);
}

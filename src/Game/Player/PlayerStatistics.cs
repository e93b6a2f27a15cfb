/*
 * Adds counters to IPlayer that read and write the statistics in the player's record, and counts
 * cards from the player's collection and tokens. Nothing is stored here and no member asks for a
 * save, so a change lasts only once the record is saved. The streaks don't affect each other:
 * raising the win streak leaves the loss streak alone, so the caller must reset the other one.
 */
using Tilewind.Formats.Messages.Save;
using Tilewind.Meta.Collection;

namespace Tilewind.Player;

/// <summary>Counters over the life of the player, such as streaks of wins.</summary>
public static class PlayerStatistics
{
    extension(IPlayer player)
    {
        public int ButlerStreak
        {
            get => player.Stats.ButlerStreak;
            set => player.Stats.ButlerStreak = value;
        }

        public int ButlerWinStreak
        {
            get => player.Stats.ButlerWinStreak;
            set => player.Stats.ButlerWinStreak = value;
        }

        public int ButlerLongestWinStreak => player.Stats.ButlerLongestWinStreak;

        public int LossStreak => player.Stats.GlobalLossStreak;

        public int WinStreak => player.Stats.CurrentWinStreak;

        public int LongestWinStreak => player.Stats.LongestWinStreak;

        public int FirstTryWinsCount => player.Stats.FirstTryWinsCount;

        // The record must have statistics. If they are null, the members built on this one throw.
        private PBStats Stats => player.PlayerDO.Stats!;

        public int GetNumberOfSessions() => player.Stats.SessionsNumber;

        public void AddWatchedAd() => player.Stats.AdsWatched++;

        public int GetAdsWatched() => player.Stats.AdsWatched;

        /// <summary>Counts the win unless levels were lost before it.</summary>
        public void TryIncrementFirstTryWinsCount()
        {
            // Must run before ResetLossStreak for the same win, or the lost levels are forgotten
            // and the win counts as a first try.
            if (player.LossStreak == 0)
                player.Stats.FirstTryWinsCount++;
        }

        public void ResetLossStreak() => player.Stats.GlobalLossStreak = 0;

        public void IncLossStreak() => player.Stats.GlobalLossStreak++;

        // Leaves LongestWinStreak alone, so the best result outlives the streak.
        public void ResetWinStreak() => player.Stats.CurrentWinStreak = 0;

        public void IncCurrentWinStreak()
        {
            PBStats stats = player.Stats;
            stats.CurrentWinStreak++;
            // Must follow the increment. From 4 and a longest of 4 both become 5; after a reset
            // the next win gives 1, and the longest stays 5.
            stats.LongestWinStreak = Math.Max(stats.LongestWinStreak, stats.CurrentWinStreak);
        }

        public void ResetButlerWinStreak() => player.Stats.ButlerWinStreak = 0;

        // Counts on from the caller's value and not from the stored one, which may have been reset
        // meanwhile: a cached 3 gives 4 even if the record says 0.
        public void IncrementCurrentButlerWinStreak(int cachedWinStreak)
        {
            PBStats stats = player.Stats;
            stats.ButlerWinStreak = cachedWinStreak + 1;
            stats.ButlerLongestWinStreak = Math.Max(stats.ButlerLongestWinStreak, stats.ButlerWinStreak);
        }

        // A collection whose list is null counts as 0 cards.
        public int CollectionCardsCount() => player.CollectionCards.Values.Sum(static cards => cards?.Count ?? 0);

        // Wild cards are worked out from the tokens and not stored. The division rounds down: 25
        // tokens at 10 per card give 2 cards, and WildCardTokensCount gives the other 5. A rate of
        // 0 gives no cards instead of a division by zero, and then all tokens count as left over.
        public int WildCardsCount() =>
            CollectionManager.TokensPerWildCard == 0 ? 0 : player.WildCardTokenAmount / CollectionManager.TokensPerWildCard;

        /// <summary>Tokens that are not enough for a card yet.</summary>
        public int WildCardTokensCount() =>
            player.WildCardTokenAmount - (player.WildCardsCount() * CollectionManager.TokensPerWildCard);
    }
}

using FBConfig;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;

namespace Tilewind.Match3.Render.Awards;

/// <summary>Draws the award for a move with many matches, never the same one twice in a row.</summary>
internal static class ComboAwards
{
    /// <summary>
    /// Returns false if no award answers to that many matches, or to fewer. Otherwise the drawn award, or null because
    /// the chance of no award was drawn.
    /// </summary>
    public static bool TryDraw(
        IEnumerable<Match3AwardsConfig> awards, int matchesCount, string? lastUid, out Match3AwardsConfig? drawn)
    {
        drawn = null;
        IGrouping<int, Match3AwardsConfig>? candidates = awards
            .Where(award => award.MatchesComboCount > 0 && award.MatchesComboCount <= matchesCount && award.Uid != lastUid)
            .GroupBy(static award => award.MatchesComboCount)
            .MaxBy(static group => group.Key);
        if (candidates is null)
            return false;

        float rest = 1 - candidates.Sum(static award => award.ChanceToPlay);
        if (rest < 0)
        {
            string names = string.Join(" ", candidates.Select(static award => award.Uid));
            QzvDebug.LogError(LogCat.Match3, $"Sum of chances of {names} is > 1");
        }

        // An award without a chance weighs as much as no award does.
        float restWeight = MathF.Max(rest, 0);
        drawn = candidates.Select(static award => (Match3AwardsConfig?)award).Append(null).GetRandomItemByWeight(
            award => award is { ChanceToPlay: > 0 and var chance } ? chance : restWeight);
        return true;
    }
}

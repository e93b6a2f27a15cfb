using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The zone boundaries of a league group, and the zone that the player is in.</summary>
/// <param name="FirstNeutral">The index of the first row below the promotion zone, or -1.</param>
/// <param name="FirstDemoted">The index of the first row of the demotion zone, or -1.</param>
/// <param name="HasPromotion">Whether the promotion zone exists.</param>
/// <param name="HasDemotion">Whether the demotion zone exists.</param>
internal sealed record LeagueZones(int FirstNeutral, int FirstDemoted, bool HasPromotion, bool HasDemotion)
{
    /// <summary>In the highest league no place above this one is demoted.</summary>
    private const int FirstDemotedFirePlace = 10;

    public bool IsInPromotionZone { get; private init; }

    public bool IsInDemotionZone { get; private init; }

    /// <param name="rows">The group, best first.</param>
    /// <param name="rules">The league and its numbers of places.</param>
    /// <param name="currentScore">The player's running score.</param>
    /// <param name="isEnded">Whether the standings are final.</param>
    /// <param name="wasInDemotionZone">Whether the player was in the demotion zone when the event last ran.</param>
    public static LeagueZones Of(
        List<PlayerEventLeaderboardItem> rows, LeagueRules rules, int currentScore, bool isEnded, bool wasInDemotionZone)
    {
        int own = rows.FindIndex(static row => row.Type == PlayerItemType.OwnSubmitted);
        LeagueZones zones = isEnded ? AfterTheEnd(rows.Count, own, rules.Promoted, wasInDemotionZone) : WhileRunning(rows, rules);
        bool hasPromotion = zones.HasPromotion && rules.HasZones;
        bool hasDemotion = zones.HasDemotion && rules.HasZones && rules.League != League.Silver;
        bool isPromoted = own >= 0
            ? zones.FirstNeutral < 0 || own < zones.FirstNeutral
            : isEnded && currentScore >= 1
                && (rows.Count == 0 || currentScore > RowAt(rows, zones.FirstNeutral, orLast: true)!.Score);
        return zones with
        {
            HasPromotion = hasPromotion,
            HasDemotion = hasDemotion,
            IsInPromotionZone = hasPromotion && isPromoted,
            IsInDemotionZone = hasDemotion && (own < 0 || (zones.FirstDemoted >= 0 && own >= zones.FirstDemoted)),
        };
    }

    /// <summary>
    /// Returns the row at which a border with this index stands. An index below 1 has none, unless asked for the last.
    /// </summary>
    public static PlayerEventLeaderboardItem? RowAt(List<PlayerEventLeaderboardItem> rows, int index, bool orLast = false) =>
        index >= 1 && index < rows.Count ? rows[index]
        : index >= rows.Count || orLast ? rows.LastOrDefault()
        : null;

    private static LeagueZones WhileRunning(List<PlayerEventLeaderboardItem> rows, LeagueRules rules)
    {
        int firstDemoted = rows.Count - rules.Demoted;
        if (rules.League == League.Fire)
        {
            int lastPlace = rows.Count == 0 ? 0 : rows.Max(static row => row.Place);
            firstDemoted = rows.FindIndex(row => row.Place >= Math.Max(lastPlace - rules.Demoted + 1, FirstDemotedFirePlace));
        }

        return new LeagueZones(rules.Promoted, firstDemoted, HasPromotion: true, HasDemotion: true);
    }

    /// <summary>Only a player who was shown the demotion zone before the end, and missed the promotion, is demoted.</summary>
    private static LeagueZones AfterTheEnd(int count, int own, int promoted, bool wasInDemotionZone)
    {
        if (count <= promoted)
            return new LeagueZones(FirstNeutral: -1, FirstDemoted: -1, HasPromotion: own >= 0, HasDemotion: own < 0);

        bool isDemoted = wasInDemotionZone && own >= promoted;
        return new LeagueZones(promoted, isDemoted ? own : -1, HasPromotion: !isDemoted, HasDemotion: isDemoted);
    }
}

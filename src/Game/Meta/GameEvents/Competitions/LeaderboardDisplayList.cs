using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>Lays out a league group as the leaderboard shows it: rows, gaps, zone borders and the player's current run.</summary>
internal static class LeaderboardDisplayList
{
    public static List<EventLeaderboardItemBase> Build(
        List<PlayerEventLeaderboardItem> rows, LeagueRules rules, LeagueZones zones)
    {
        List<EventLeaderboardItemBase> items = [];
        int previousPlace = 0;
        foreach (PlayerEventLeaderboardItem row in rows)
        {
            if (row.Place != previousPlace + 1)
                items.Add(new DotsEventLeaderboardItem());

            items.Add(row);
            previousPlace = row.Place;
        }

        if (zones.HasPromotion)
        {
            PlayerEventLeaderboardItem? row = LeagueZones.RowAt(rows, zones.FirstNeutral);
            bool hasGaps = items.Count > rows.Count;
            ZoneBorderItem border = rules.League == League.Fire
                ? new FireLeagueTopBorderItem(row?.Score ?? 0, rules.Promoted)
                : new PromotionZoneBorderItem(row?.Score ?? 0, rules.Promoted);
            items.Insert(row is null ? items.Count : Math.Max(items.IndexOf(row) - (hasGaps ? 1 : 0), 0), border);
        }

        if (zones.HasDemotion)
        {
            PlayerEventLeaderboardItem? row = LeagueZones.RowAt(rows, zones.FirstDemoted);
            items.Insert(
                row is null ? items.Count : items.IndexOf(row), new DemotionZoneBorderItem(row?.Score ?? 0, rules.Demoted));
        }

        return items;
    }

    /// <summary>
    /// Inserts the player's run before the first row that it beats, or at the end. Returns the place that it would take.
    /// </summary>
    public static int InsertRun(List<EventLeaderboardItemBase> items, PlayerEventLeaderboardItem run, bool isTailed)
    {
        IEnumerable<PlayerEventLeaderboardItem> rows = items.OfType<PlayerEventLeaderboardItem>();
        PlayerEventLeaderboardItem? beaten = isTailed ? null : rows.FirstOrDefault(row => row.Score < run.Score);
        int place = beaten?.Place ?? (rows.LastOrDefault()?.Place + 1) ?? -1;
        items.Insert(beaten is null ? items.Count : items.IndexOf(beaten), run);
        return place;
    }

    public static void MarkZones(List<EventLeaderboardItemBase> items, League league)
    {
        // The final standings of a demoted player have no promotion zone.
        bool hasPromotion = league != League.Fire && items.Exists(static item => item is PromotionZoneBorderItem);
        PlayerItemChangeAttribute mark = hasPromotion ? PlayerItemChangeAttribute.Up : PlayerItemChangeAttribute.Same;
        foreach (EventLeaderboardItemBase item in items)
        {
            if (item is PromotionZoneBorderItem)
                mark = PlayerItemChangeAttribute.Same;
            else if (item is DemotionZoneBorderItem)
                mark = PlayerItemChangeAttribute.Down;
            else if (item is PlayerEventLeaderboardItem row)
                row.SetChangeAttribute(mark);
        }
    }
}

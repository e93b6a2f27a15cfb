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
    /// Inserts the player's run before the first row that it beats, or at the end, with the place that it would take.
    /// </summary>
    /// <remarks>The rows below it are numbered and zoned as they would be after its submission.</remarks>
    /// <param name="setPlace">Gives a row a place with its reward.</param>
    public static void InsertRun(
        List<EventLeaderboardItemBase> items,
        PlayerEventLeaderboardItem run,
        bool isTailed,
        Action<PlayerEventLeaderboardItem, int> setPlace)
    {
        IEnumerable<PlayerEventLeaderboardItem> rows = items.OfType<PlayerEventLeaderboardItem>();
        PlayerEventLeaderboardItem? beaten = isTailed ? null : rows.FirstOrDefault(row => row.Score < run.Score);
        int place = beaten?.Place ?? (rows.LastOrDefault()?.Place + 1) ?? -1;
        int index = beaten is null ? items.Count : items.IndexOf(beaten);
        items.Insert(index, run);
        setPlace(run, place);
        MakeRoom(items, index + 1, setPlace);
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

    /// <summary>Moves rows down by a place, as far as the player's submitted row, which a better run replaces.</summary>
    private static void MakeRoom(
        List<EventLeaderboardItemBase> items, int first, Action<PlayerEventLeaderboardItem, int> setPlace)
    {
        int replaced = items.FindIndex(
            first, static item => item is PlayerEventLeaderboardItem { Type: PlayerItemType.OwnSubmitted });
        for (int i = first; i < (replaced < 0 ? items.Count : replaced); i++)
        {
            if (items[i] is PlayerEventLeaderboardItem row)
                setPlace(row, row.Place + 1);
            else if (replaced >= 0 && items[i] is ZoneBorderItem)
                (items[i - 1], items[i]) = (items[i], items[i - 1]);
        }
    }
}

/*
 * Maps a league to its neighbours, sprite names and text keys. The sprite names and neighbours
 * rest on Choose, which falls back to Silver for an undefined value, while the two text key
 * methods throw. Badge, header and HUD names are built from the skin name, so changing that
 * renames them too.
 */
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>The order of the leagues, and the names of their sprites and texts.</summary>
public static class LeagueExtensions
{
    /// <summary>The key under which a dialog's parameters hold the league.</summary>
    public const string LeagueKey = "League";

    /// <summary>
    /// Golden gives "Gold" here but "Golden" in ToSpriteName, so its badge is "GoldBadge" and its
    /// multiplier "Multiplier_Golden_League_Icon".
    /// </summary>
    public static string ToSkinName(this League league) => Choose(league, "Silver", "Gold", "Fire");

    public static string ToBoxSpriteName(this League league) => Choose(league, "box_silver", "box_gold", "box_fire");

    public static string ToSpriteName(this League league) =>
        Choose(league, "Silver_League_Icon", "Golden_League_Icon", "Fire_League_Icon");

    public static string ToMultiplierSpriteName(this League league) => "Multiplier_" + league.ToSpriteName();

    public static string ToBadgeSpriteName(this League league) => league.ToSkinName() + "Badge";

    public static string ToHeaderSpriteName(this League league) => league.ToSkinName() + "Header";

    public static string ToHudIconName(this League league) => league.ToSkinName() + "Hud";

    /// <summary>
    /// Fire is its own next league, so the result never leaves the defined range.
    /// </summary>
    public static League GetNextLeague(this League league) => Choose(league, League.Golden, League.Fire, League.Fire);

    /// <summary>
    /// Silver is its own previous league; Fire gives Golden.
    /// </summary>
    public static League GetPreviousLeague(this League league) => Choose(league, League.Silver, League.Silver, League.Golden);

    /// <summary>
    /// An undefined league throws here, as a fallback would show the name of a wrong league.
    /// </summary>
    public static string ToShortNameLoc(this League league) => league switch
    {
        League.Silver => "SILVER_LEAGUE_SHORT_LOC",
        League.Golden => "GOLDEN_LEAGUE_SHORT_LOC",
        League.Fire => "FIRE_LEAGUE_SHORT_LOC",
        _ => throw new ArgumentOutOfRangeException(nameof(league)),
    };

    public static string ToNameLoc(this League league) => league switch
    {
        League.Silver => "SILVER_LEAGUE_LOC",
        League.Golden => "GOLDEN_LEAGUE_LOC",
        League.Fire => "FIRE_LEAGUE_LOC",
        _ => throw new ArgumentOutOfRangeException(nameof(league)),
    };

    /// <summary>An unknown league is logged and counts as the first.</summary>
    private static T Choose<T>(League league, T silver, T golden, T fire)
    {
        if (!Enum.IsDefined(league))
            QzvDebug.LogErrorFormat(LogCat.General, "Wrong league value {0}", league);

        return league switch
        {
            League.Golden => golden,
            League.Fire => fire,
            _ => silver,
        };
    }
}

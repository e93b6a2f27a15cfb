using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The colours of the rows of an event leaderboard.</summary>
public static class EventLeaderboardItemSettings
{
    public static readonly EventLeaderboardColorStruct OwnSubmittedColors = new(Tint.White, LookColors.Name, LookColors.Name);

    public static readonly EventLeaderboardColorStruct OwnUnsubmittedColors =
        new(Tint.Parse("DDF5FF"), LookColors.BlueEdge, LookColors.BlueEdge);

    public static readonly EventLeaderboardColorStruct ReadyToSubmitColors =
        new(Tint.Parse("E6FFC2"), LookColors.GreenEdge, LookColors.GreenEdge);

    private static readonly EventLeaderboardColorStruct s_silver = new(Tint.White, LookColors.Ink, LookColors.SecondLine);
    private static readonly EventLeaderboardColorStruct s_gold = new(Tint.Parse("FFF6D2"), LookColors.Ink, LookColors.Amount);
    private static readonly EventLeaderboardColorStruct s_fire = new(Tint.Parse("FFE9DF"), LookColors.Ink, LookColors.RibbonEdge);
    private static readonly Tint s_runStripes = Tint.Parse("8FE9FF");
    private static readonly Tint s_readyStripes = Tint.Parse("A6E84A");

    /// <summary>Returns the colours of other players' rows.</summary>
    public static EventLeaderboardColorStruct GetColors(League league) => league switch
    {
        League.Golden => s_gold,
        League.Fire => s_fire,
        _ => s_silver,
    };

    /// <summary>Returns the colour of the stripes on the row of the player's run.</summary>
    public static Tint GetStripeColor(bool isReadyToSubmit) => isReadyToSubmit ? s_readyStripes : s_runStripes;
}

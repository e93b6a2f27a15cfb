/*
 * Picks the colours of a row from its league, its owner and the state of the player's run.
 * GetColors chooses one of the static palettes and returns a changed copy, so the shared palettes
 * stay as they are. The properties for the player's own rows are fixed sets that take no account
 * of the league.
 */
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The colours of the rows of an event leaderboard.</summary>
public static class EventLeaderboardItemSettings
{
    /// <summary>
    /// Static initializers run from top to bottom. This one has to stay above ReadyToSubmitColors,
    /// which copies the reference, and s_standard above the sets that are derived from it.
    /// </summary>
    private static readonly TextInk s_outlinedMaterial = new() { OutlineWidth = 4, Drop = 2 };

    private static readonly EventLeaderboardColorStruct s_standard =
        new(Tint.White, LookColors.Ink, LookColors.SecondLine, Tint.Parse("C69A5C"));

    private static readonly EventLeaderboardColorStruct s_ownStandard =
        s_standard with { BgColor = Tint.Parse("C8F5E8"), NameColor = LookColors.SecondLine };

    private static readonly EventLeaderboardColorStruct s_silver = s_standard with { EdgeColor = Tint.Parse("8FA9BC") };

    private static readonly EventLeaderboardColorStruct s_gold =
        new(Tint.Parse("FFF6D2"), LookColors.Ink, LookColors.Amount, Tint.Parse("D9971E"));

    private static readonly EventLeaderboardColorStruct s_fire =
        new(Tint.Parse("FFE9DF"), LookColors.Ink, LookColors.RibbonEdge, Tint.Parse("E0705A"));

    private static readonly (Tint, Tint) s_runStripes = (Tint.Parse("8FE9FF"), Tint.Parse("DDF5FF"));
    private static readonly (Tint, Tint) s_readyStripes = (Tint.Parse("A6E84A"), Tint.Parse("E6FFC2"));

    public static EventLeaderboardColorStruct OwnUnsubmittedColors { get; } =
        new(Tint.White, LookColors.Name, LookColors.Name, Tint.Parse("12808F"));

    public static EventLeaderboardColorStruct OwnSubmittedColors => OwnUnsubmittedColors;

    public static EventLeaderboardColorStruct ReadyToSubmitColors { get; } =
        new(Tint.White, LookColors.GreenEdge, LookColors.GreenEdge, Tint.Parse("3E9E26"))
        {
            TextMaterialOverride = s_outlinedMaterial,
            OutlineColorForOverride = LookColors.GreenEdge,
            MainColorForOverride = Tint.White,
        };

    public static TextInk GetStandardMaterial() => TextInk.Plain;

    /// <summary>Returns a league's colours, or the standard ones. In a league's colours, the own name is outlined.</summary>
    public static EventLeaderboardColorStruct GetColors(League league, bool enableLeagueColoring, bool isOwn)
    {
        // Null means that the league has no colours of its own or that colouring is off. An own
        // row in the Golden league gets s_gold with an outlined name; with colouring off, the same
        // row gets s_ownStandard and plain text.
        EventLeaderboardColorStruct? ofLeague = (enableLeagueColoring, league) switch
        {
            (true, League.Silver) => s_silver,
            (true, League.Golden) => s_gold,
            (true, League.Fire) => s_fire,
            _ => null,
        };
        // The two override colours are set on each result, but they take effect only where
        // TextMaterialOverride isn't null.
        return (ofLeague ?? (isOwn ? s_ownStandard : s_standard)) with
        {
            TextMaterialOverride = isOwn && ofLeague is not null ? s_outlinedMaterial : null,
            OutlineColorForOverride = LookColors.FrameEdge,
            MainColorForOverride = Tint.White,
        };
    }

    /// <summary>Returns the colours of the stripes on the row of the player's run, and of the ground between them.</summary>
    public static (Tint Stripe, Tint Background) GetStripeColor(bool isReadyToSubmit) =>
        isReadyToSubmit ? s_readyStripes : s_runStripes;
}

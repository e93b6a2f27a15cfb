namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The colours of a player's row. The background tints the row's card.</summary>
public readonly record struct EventLeaderboardColorStruct(Tint BgColor, Tint NameColor, Tint PlaceColor, Tint EdgeColor)
{
    /// <summary>The outline of the name and the note. With one, the two colours below replace <see cref="NameColor"/>.</summary>
    public TextInk? TextMaterialOverride { get; init; }

    public Tint OutlineColorForOverride { get; init; } = Tint.Black;

    public Tint MainColorForOverride { get; init; } = Tint.Black;
}

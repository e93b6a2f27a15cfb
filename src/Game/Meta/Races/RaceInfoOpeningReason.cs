namespace Tilewind.Meta.Races;

/// <summary>Why the intro of a race opens: before joining, or to play on.</summary>
public enum RaceInfoOpeningReason
{
    Start = 0,
    Play = 1,
}

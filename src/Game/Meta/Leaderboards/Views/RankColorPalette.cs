using Tilewind.Core.Components;

namespace Tilewind.Meta.Leaderboards.Views;

/// <summary>Holds the tint of the reward boxes below the podium.</summary>
public sealed class RankColorPalette : QzvComponent
{
    [Authored]
    internal Tint _outOfThreeTintColor = Tint.White;

    public Tint GetOutOfThreeTintColor() => _outOfThreeTintColor;
}

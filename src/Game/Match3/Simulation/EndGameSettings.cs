using System.Collections.Immutable;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Simulation;

/// <summary>The pace of the end of a level, in seconds.</summary>
public static class EndGameSettings
{
    public const float FinalTextPause = 1.2f;
    public const float BonusAnimPreDelay = 0.6f;
    public const float BonusTimeTitlePause = 1.6f;
    public const float StarWaveEffectTotalTime = 0.3f;
    public const float DelayBetweenCircleAndStars = 0.03f;
    public const float DelayAfterStars = 0.01f;

    /// <summary>The boosters that leftover moves turn tiles into, besides bombs.</summary>
    public static readonly ImmutableArray<TileAsset> EndGameConversionTypes = [TileAsset.ColumnBreaker, TileAsset.RowBreaker];
}

using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Model.Settings;

/// <summary>The two floor pictures that alternate under the tiles of a stage.</summary>
public sealed class StageCellBg
{
    /// <summary>A label for readers only: the entry's position in the list decides which stage it serves.</summary>
    public Stage Stage { get; init; }

    public Sprite?[] CheckmateNormalSprites { get; init; } = [];
}

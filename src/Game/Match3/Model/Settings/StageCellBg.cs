using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Model.Settings;

/// <summary>The two floor pictures that alternate under the tiles of a stage.</summary>
public sealed class StageCellBg
{
    /// <summary>Only a label: the place in the list decides for which stage these are.</summary>
    public Stage Stage { get; init; }

    public Sprite?[] CheckmateNormalSprites { get; init; } = [];
}

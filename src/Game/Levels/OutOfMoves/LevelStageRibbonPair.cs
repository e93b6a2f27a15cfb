using Tilewind.Match3.Model.Levels;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The ribbon of the out-of-moves modal for one stage of a level.</summary>
[AuthoredRecord]
public struct LevelStageRibbonPair
{
    [Authored]
    public Stage Stage;

    [Authored]
    public Sprite? RibbonSprite;

    /// <summary>The colour of the glow around the super disco ball.</summary>
    [Authored]
    public Tint TopBarShadowColor;
}

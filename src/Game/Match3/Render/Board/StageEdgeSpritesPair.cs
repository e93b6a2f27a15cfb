using Tilewind.Match3.Model.Levels;

namespace Tilewind.Match3.Render.Board;

/// <summary>The pieces of the frame in the colours of a stage.</summary>
public sealed record StageEdgeSpritesPair(
    Stage Stage,
    Sprite? EdgeCornerSprite,
    Sprite? EdgeRecessSprite,
    Sprite? EdgeFaceSprite);

using System.Numerics;

namespace Tilewind.Match3.Render;

/// <summary>An effect that shows a sprite given by the caller.</summary>
public interface IIconFx
{
    void SetData(Sprite? icon, Vector2 cellSize);
}

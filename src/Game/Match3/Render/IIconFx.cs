using System.Numerics;

namespace Tilewind.Match3.Render;

/// <summary>An effect that shows a picture of the caller's.</summary>
public interface IIconFx
{
    void SetData(Sprite? icon, Vector2 cellSize);
}

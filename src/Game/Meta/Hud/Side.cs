namespace Tilewind.Meta.Hud;

/// <summary>The two columns of side buttons.</summary>
public enum Side
{
    Left = 0,
    Right = 1,
}

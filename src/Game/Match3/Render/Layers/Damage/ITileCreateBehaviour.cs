namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>Adds what a new tile of a kind needs to its parameters.</summary>
public interface ITileCreateBehaviour
{
    void Create(TileBehaviorContext context);
}

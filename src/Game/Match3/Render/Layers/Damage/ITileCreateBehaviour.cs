namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>Adds the parameters that a new tile of one kind needs.</summary>
public interface ITileCreateBehaviour
{
    void Create(TileBehaviorContext context);
}

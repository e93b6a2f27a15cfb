namespace Tilewind.Match3.Render.Layers;

public interface IShelfLayerView
{
    /// <summary>Lets the things on the shelf rattle.</summary>
    void PlayShake();
}

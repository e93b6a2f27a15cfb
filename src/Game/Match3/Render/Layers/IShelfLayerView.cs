namespace Tilewind.Match3.Render.Layers;

public interface IShelfLayerView
{
    /// <summary>Shakes the items on the shelf.</summary>
    void PlayShake();
}

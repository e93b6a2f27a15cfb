namespace Tilewind.Match3.Render.Layers;

/// <summary>A tile that keeps several colours in one number.</summary>
public interface IColorSlots
{
    static abstract int SlotCount { get; }
}

namespace Tilewind.Content.Assets;

/// <summary>Whether taking assets out of bundles may hold up a frame.</summary>
public enum LoadMode
{
    Speed = 0,
    Smooth = 1,
}

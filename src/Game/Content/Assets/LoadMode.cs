namespace Tilewind.Content.Assets;

/// <summary>Whether extracting assets from bundles may block a frame.</summary>
public enum LoadMode
{
    Speed = 0,
    Smooth = 1,
}

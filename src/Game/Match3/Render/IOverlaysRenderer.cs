using Tilewind.Match3.Render.Containers;

namespace Tilewind.Match3.Render;

/// <summary>Shows titles and effects over the whole board.</summary>
public interface IOverlaysRenderer
{
    /// <summary>Returns the parent for effects of a container type.</summary>
    Transform GetOverlayLayer(ContainerType containerType);

    /// <summary>Prepares an overlay that was loaded before the level.</summary>
    void LoadOverlay(string overlayKey);

    /// <summary>Loads an overlay by name, shows it, and passes it to the callback.</summary>
    void LoadAndLaunchOverlay(string overlayName, Action<IOverlayEffect> onLaunched);
}

using Tilewind.Match3.Render.Containers;

namespace Tilewind.Match3.Render;

/// <summary>Shows titles and effects over the whole board.</summary>
public interface IOverlaysRenderer
{
    /// <summary>What effects of the container lie in.</summary>
    Transform GetOverlayLayer(ContainerType containerType);

    /// <summary>Makes a title that was loaded before the level ready.</summary>
    void LoadOverlay(string overlayKey);

    /// <summary>Loads a title by its name, shows it, and hands it over.</summary>
    void LoadAndLaunchOverlay(string overlayName, Action<IOverlayEffect> onLaunched);
}

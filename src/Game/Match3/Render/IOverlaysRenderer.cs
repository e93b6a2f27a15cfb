namespace Tilewind.Match3.Render;

public interface IOverlaysRenderer
{
    /// <summary>Loads a title by its name, shows it, and hands it over.</summary>
    void LoadAndLaunchOverlay(string overlayName, Action<IOverlayEffect> onLaunched);
}

namespace Tilewind.Meta.Hud;

/// <summary>The bar at the foot of a map.</summary>
public abstract class BottomBarController
{
    public abstract event Action? ShownStateChanged;

    public abstract bool IsShown { get; }

    /// <summary>Shows the collection button for a while, if the bar is hidden.</summary>
    public abstract void TemporaryShowCollection();

    public abstract void HideTemporaryShownCollection();
}

namespace Tilewind.Meta.Hud;

public partial class GenericHudManager
{
    /// <summary>The counters are part of each screen, so they are there unless somebody holds them back.</summary>
    public bool IsHudVisible { get; private set; } = true;

    public virtual void BlockHud(bool locked) => IsHudVisible = !locked;

    public virtual void ForceShowBottomBar(bool forceShow)
    {
        // No screen has a bar at the bottom.
    }
}

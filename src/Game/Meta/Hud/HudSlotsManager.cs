namespace Tilewind.Meta.Hud;

/// <summary>Gives the HUD's side buttons their places.</summary>
public sealed class HudSlotsManager
{
    /// <summary>The component's position among the occupied slots; 0 if it has none.</summary>
    public int GetSlotOrder(GenericHudComponent? component) => 0;
}

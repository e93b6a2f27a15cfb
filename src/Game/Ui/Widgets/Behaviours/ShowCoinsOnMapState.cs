namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Marks the animator whose state shows the coins on the map.</summary>
public sealed class ShowCoinsOnMapState : Component;

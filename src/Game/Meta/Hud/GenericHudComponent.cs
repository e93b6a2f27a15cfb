using Tilewind.Core.Components;

namespace Tilewind.Meta.Hud;

/// <summary>The base of the buttons and widgets of the HUD.</summary>
public abstract class GenericHudComponent : QzvComponent;

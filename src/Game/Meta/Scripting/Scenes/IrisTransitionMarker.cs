using Tilewind.Core.Components;

namespace Tilewind.Meta.Scripting.Scenes;

/// <summary>Marks the object of a scene that belongs to the iris transition.</summary>
public sealed class IrisTransitionMarker : QzvComponent;

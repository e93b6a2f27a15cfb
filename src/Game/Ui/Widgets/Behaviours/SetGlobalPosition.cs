using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Behaviours;

/// <summary>Pairs a transform of a template with the transform in the scene that it belongs at.</summary>
public sealed class SetGlobalPosition : QzvComponent
{
    [Authored]
    internal Transform? _localTarget;

    [Authored]
    internal Transform? _globalTarget;
}

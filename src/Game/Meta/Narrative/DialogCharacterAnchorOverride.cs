using Tilewind.Core.Components;

namespace Tilewind.Meta.Narrative;

/// <summary>Placed inside a speaker whose bubble should not rest on top of its figure.</summary>
public sealed class DialogCharacterAnchorOverride : QzvComponent
{
    /// <summary>The bubble's height above the slot.</summary>
    [Authored]
    internal float Height;

    /// <summary>Moves the bubble to the right.</summary>
    [Authored]
    internal float HorizontalOffest;
}
